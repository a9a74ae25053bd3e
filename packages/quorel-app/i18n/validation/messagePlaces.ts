/** By a form's error setter: the names whose messages the fields on screen draw. */
const places = new WeakMap<object, Set<{ name: string }>>()

/** Tells of a field that draws the messages of a name. The function that it gives says that it has gone. */
export function addMessagePlace(setError: object, name: string) {
  const place = { name }
  const known = places.get(setError) ?? new Set()
  places.set(setError, known.add(place))
  return () => void known.delete(place)
}

/** The name under which a message about `path` can be read: its own, or that of a field which holds it. */
export function messagePlaceOf(setError: object, path: readonly (string | number)[]) {
  const drawn = [...(places.get(setError) ?? [])].map(({ name }) => name)
  const names = path.map((_, index) => path.slice(0, path.length - index).join('.'))
  return names.find((name) => drawn.includes(name))
}
