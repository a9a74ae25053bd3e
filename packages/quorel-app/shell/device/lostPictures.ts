import { onReconnect } from './onReconnect'

const drawsPicture = /url\("?(?!data:|#)/

/** Nothing tells whether a background failed. Only one that is set anew is fetched again; what is there stays. */
function renewBackground({ style }: { style: CSSStyleDeclaration }) {
  const { backgroundImage } = style
  if (!drawsPicture.test(backgroundImage)) return
  style.backgroundImage = 'none'
  style.backgroundImage = backgroundImage
}

function renewBackgrounds() {
  for (const element of document.querySelectorAll<HTMLElement>('[style*="url("]')) renewBackground(element)
  for (const sheet of document.styleSheets)
    for (const rule of sheet.href ? [] : sheet.cssRules)
      if (rule instanceof CSSStyleRule) renewBackground(rule)
}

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
    renewBackgrounds()
  })
}
