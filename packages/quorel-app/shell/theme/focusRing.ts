import { useEffect } from 'react'

// A light and a dark line, so that it shows on every theme and on pictures.
const light = '#fff'
const dark = '#121212'

const pressable = 'a, button, summary, [role="button"], [tabindex="0"]'
const widget = '.MuiButtonBase-root:is(:focus-visible, .Mui-focusVisible)'

/** Shows where the keyboard is, on everything that can be pressed. */
export const focusRing = {
  // Clear of the header and the tab bar.
  ':focus-visible': { scrollMarginBlock: '72px calc(80px + env(safe-area-inset-bottom, 0px))' },
  [`body :is(${pressable}):not(input, textarea, .MuiButtonBase-root):focus-visible`]: {
    outline: `2px solid ${light}`,
    boxShadow: `0 0 0 4px ${dark}`,
    borderRadius: 2,
  },
  // Inside the widget and above its picture: a row that scrolls would cut off what lies outside.
  [`body ${widget}`]: { outline: `2px solid ${light}`, outlineOffset: -2 },
  [`body ${widget}::after`]: {
    content: '""',
    position: 'absolute' as const,
    inset: 0,
    zIndex: 3,
    borderRadius: 'inherit',
    boxShadow: `inset 0 0 0 2px ${light}, inset 0 0 0 4px ${dark}`,
    pointerEvents: 'none' as const,
  },
}

function revealFocus({ key, target }: KeyboardEvent) {
  if (key !== 'Tab' || !(target instanceof HTMLElement) || target === document.body) return
  target.scrollIntoView({ block: 'nearest', inline: 'nearest' })
  const { left, right, top, height } = target.getBoundingClientRect()
  const isWhole = [left + 2, right - 2].every((x) =>
    document.elementsFromPoint(x, top + height / 2).includes(target),
  )
  // A row that snaps has jumped back from so short a way.
  if (!isWhole) target.scrollIntoView({ block: 'nearest', inline: 'center' })
  // Older browsers leave what stands in a row under the tab bar.
  const shown = document.elementFromPoint((left + right) / 2, top + height / 2)
  if (shown?.closest('nav') && !target.closest('nav')) target.scrollIntoView({ block: 'center' })
}

/** Browsers leave a stop of the Tab key where it is if any sliver of it shows, even under a bar. */
export function useRevealedFocus() {
  useEffect(() => {
    addEventListener('keyup', revealFocus)
    return () => removeEventListener('keyup', revealFocus)
  }, [])
}
