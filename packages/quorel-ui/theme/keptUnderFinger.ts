/**
 * For a widget with a colour of its own: a phone hovers over what was touched last, and there the widget kit would take
 * the colour away.
 */
export const keptUnderFinger = (bgcolor: string) => ({
  '@media (hover: none)': { '&:hover': { bgcolor } },
})
