import './types.ts'

export const fontFamily = '"Hiragino Kaku Gothic Pro", sans-serif'

export const breakpoints = { values: { xs: 0, sm: 768, md: 1024, lg: 1440, xl: 1920 } }

/** A scale, not a multiplier: step 7 is 32 px. */
export const spacing = [0, 4, 8, 12, 16, 20, 24, 32, 40, 48]

const iconButtonSizes = {
  xSmall: [28, 18],
  small: [30, 20],
  medium: [44, 24],
  large: [52, 28],
  xLarge: [64, 35],
} as const

const iconSizes = { xSmall: 12, small: 20, large: 35, xLarge: 40 } as const

const sizesOf = <Size extends string>(sizes: Record<Size, unknown>) => Object.keys(sizes) as Size[]

export const iconButtonSizeStyles = sizesOf(iconButtonSizes).map((size) => {
  const [box, icon] = iconButtonSizes[size]
  return {
    props: { size },
    style: { width: box, height: box, padding: (box - icon) / 2, '& .MuiSvgIcon-root': { fontSize: icon } },
  }
})

export const iconSizeStyles = sizesOf(iconSizes).map((fontSize) => ({
  props: { fontSize },
  style: { fontSize: iconSizes[fontSize] },
}))

/** Texts keep their line breaks, but for those that are cut off at the end of one line. */
export const oneLine = [{ props: { noWrap: true }, style: { whiteSpace: 'nowrap' as const } }]
