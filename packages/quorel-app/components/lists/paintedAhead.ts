const inChromium = '@supports not (-webkit-hyphens: none)'

/**
 * Chromium paints the 4,000 px around the screen anew after every 512 px of scrolling, which takes a phone several
 * frames. What has a perspective it paints whole, once, and what is a layer of its own it then leaves alone.
 * Safari needs none of this.
 */
export const paintedAhead = {
  [inChromium]: { perspective: '1000px', willChange: 'transform' },
} as const

/** Of a grid in groups, only the one that a card joins is painted anew. */
export const groupsPaintedApart = {
  [inChromium]: { '& > * > *': { willChange: 'transform' } },
} as const
