import type { PaletteColor, PaletteColorOptions, TypographyVariant } from '@mui/material/styles'

/** A skeleton line is as high as a line of this type style. */
type SkeletonTextSize = TypographyVariant | 'large' | 'medium' | 'small'

interface OwnRoles {
  black: string
  white: string
  icon: { line: string; background: string }
  bonus: { main: string }
}

declare module '@mui/material/styles' {
  interface Palette extends OwnRoles {
    like: PaletteColor & { tap: string }
  }
  interface PaletteOptions extends Partial<OwnRoles> {
    like?: PaletteColorOptions & { tap: string }
  }
  interface PaletteColor {
    gradient?: string
    /** For letters, where `main` is too dark to read them. */
    text?: string
  }
  interface SimplePaletteColorOptions {
    gradient?: string
    text?: string
  }
  interface TypeText {
    hint: string
  }
}

declare module '@mui/material/SvgIcon' {
  interface SvgIconPropsSizeOverrides {
    xSmall: true
    xLarge: true
  }
  interface SvgIconPropsColorOverrides {
    default: true
    white: true
  }
}

declare module '@mui/material/Button' {
  interface ButtonPropsSizeOverrides {
    main: true
  }
}

declare module '@mui/material/IconButton' {
  interface IconButtonPropsSizeOverrides {
    xSmall: true
    xLarge: true
  }
}

declare module '@mui/material/Badge' {
  interface BadgePropsColorOverrides {
    like: true
  }
}

declare module '@mui/material/Skeleton' {
  interface SkeletonPropsVariantOverrides extends Record<SkeletonTextSize, true> {}
}
