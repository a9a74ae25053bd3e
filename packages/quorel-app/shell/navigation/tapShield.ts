// A question may come to lie under a finger that taps again, and on a busy phone taps wait in a line until it is there:
// the second tap on "draw" would pay before anybody has read the price.

const width = 80
const readingTime = 400

let touched: { x: number; y: number } | undefined
let shield: HTMLElement | undefined
let timer: ReturnType<typeof setTimeout>

const noteTouch = ({ pointerType, clientX: x, clientY: y }: PointerEvent) => {
  touched = pointerType === 'touch' ? { x, y } : undefined
}

function withdraw() {
  shield?.remove()
  shield = undefined
}

function keepUp() {
  clearTimeout(timer)
  // Counts from when the user can see what there is.
  requestAnimationFrame(() => {
    clearTimeout(timer)
    timer = setTimeout(withdraw, readingTime)
  })
}

/** For a moment, and as long as somebody taps on, the place of the last tap takes none: it means something else now. */
export function shieldTaps() {
  withdraw()
  if (!touched) return
  shield = document.createElement('div')
  shield.style.cssText = `position:fixed;z-index:9999;width:${width}px;height:${width}px;left:${touched.x - width / 2}px;top:${touched.y - width / 2}px`
  // An iPhone looks for what listens to clicks, also beside the finger.
  shield.addEventListener('click', keepUp)
  document.documentElement.append(shield)
  keepUp()
}

// Questions, sheets and menus stand beside the page.
const isLayer = (node: Node) => node instanceof Element && node.matches('.MuiModal-root')

export function shieldFromNewLayers() {
  addEventListener('pointerdown', noteTouch, { capture: true, passive: true })
  new MutationObserver((changes) => {
    if (changes.some(({ addedNodes }) => [...addedNodes].some(isLayer))) shieldTaps()
  }).observe(document.body, { childList: true })
}
