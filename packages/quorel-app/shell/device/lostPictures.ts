import { onReconnect } from './onReconnect'

/** A picture that failed would stay broken when there is a line again: it is fetched anew. */
export function fetchLostPictures() {
  const lost = new Set<HTMLImageElement>()
  const note = ({ target, type }: Event) => {
    if (!(target instanceof HTMLImageElement)) return
    if (type === 'error') lost.add(target)
    else lost.delete(target)
  }
  for (const event of ['error', 'load']) addEventListener(event, note, { capture: true, passive: true })

  // The kit's avatars try their picture outside the page first.
  window.Image = new Proxy(window.Image, {
    construct(Image, sizes) {
      const image: HTMLImageElement = Reflect.construct(Image, sizes)
      image.addEventListener('error', note)
      return image
    },
  })

  onReconnect(() => {
    const pictures = [...lost]
    lost.clear()
    // Setting an address fetches it, also when it is the same.
    for (const picture of pictures) picture.setAttribute('src', picture.getAttribute('src') ?? '')
  })
}
