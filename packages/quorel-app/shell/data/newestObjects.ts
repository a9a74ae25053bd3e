import type { NormalizedCacheObject, StoreObject } from '@apollo/client'

type Field = { id: string; name: string; value: unknown; worth: number }

const isList = (value: unknown) => typeof value === 'object' && value !== null && 'edges' in value

function referencesIn(value: unknown): string[] {
  if (typeof value !== 'object' || value === null) return []
  if ('__ref' in value) return [String(value.__ref)]
  return Object.values(value).flatMap(referencesIn)
}

// The tab bar's pages ask without arguments, a ticket's page for its item, and what a user owns is a list of theirs.
const isNeeded = (id: string, name: string) =>
  id.startsWith('User:') || (id === 'ROOT_QUERY' && (!/\(\{/.test(name) || name.startsWith('portfolio')))

/**
 * As much of a cache as has room: first what is needed without a line, then the newest lists, each with all that
 * it shows. Lists stand in the order in which they were first read.
 */
export function newestObjects(objects: NormalizedCacheObject, room: number): NormalizedCacheObject {
  const kept = new Map<string, Set<string>>()
  const waiting: Field[] = []
  let left = room
  let age = 0

  function keep(first: string) {
    const open = [first]
    for (let id = open.pop(); id !== undefined; id = open.pop()) {
      const object = objects[id]
      if (!object || kept.has(id)) continue
      const fields = new Set<string>()
      kept.set(id, fields)
      left -= id.length
      for (const [name, value] of Object.entries(object)) {
        if (id === 'ROOT_QUERY' || isList(value)) {
          waiting.push({ id, name, value, worth: ++age + (isNeeded(id, name) ? 1e9 : 0) })
          continue
        }
        fields.add(name)
        left -= name.length + JSON.stringify(value).length
        open.push(...referencesIn(value))
      }
    }
  }

  keep('ROOT_QUERY')
  while (waiting.length && left > 0) {
    waiting.sort((one, other) => one.worth - other.worth)
    // Lists that these bring compete in the next round.
    for (const { id, name, value } of waiting.splice(-Math.ceil(waiting.length / 8)).reverse()) {
      const before = { left, objects: kept.size, lists: waiting.length }
      left -= name.length + JSON.stringify(value).length
      for (const reference of referencesIn(value)) keep(reference)
      if (left >= 0) {
        kept.get(id)?.add(name)
        continue
      }
      // It has no room as a whole.
      left = before.left
      waiting.length = before.lists
      for (const added of [...kept.keys()].slice(before.objects)) kept.delete(added)
    }
  }
  return Object.fromEntries(
    Object.entries(objects).flatMap(([id, object]) => {
      const fields = kept.get(id)
      if (!fields || !object) return []
      return [
        [id, Object.fromEntries(Object.entries(object).filter(([name]) => fields.has(name))) as StoreObject],
      ]
    }),
  )
}
