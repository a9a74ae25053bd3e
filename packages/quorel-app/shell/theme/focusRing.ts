// A light and a dark line, so that it shows on every theme and on pictures.
const light = '#fff'
const dark = '#121212'

const pressable = 'a, button, summary, [role="button"], [tabindex="0"]'
const widget = '.MuiButtonBase-root:is(:focus-visible, .Mui-focusVisible)'

/** Shows where the keyboard is, on everything that can be pressed. */
export const focusRing = {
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
