import { createTheme, type Theme, type ThemeOptions } from '@mui/material/styles'
import { breakpoints, spacing } from 'quorel-ui/theme/scales.ts'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { darkPalette, lightPalette } from './palettes'
import { widgetStyleOverrides } from './widgetStyleOverrides'

const style = (fontWeight: 'bold' | 'normal', fontSize: number, lineHeight: number) => ({
  fontWeight,
  fontSize,
  lineHeight: `${lineHeight}px`,
  letterSpacing: 'normal',
  textTransform: 'none' as const,
})

const shadows = [
  'none',
  '0px 4px 12px 0px rgba(32,52,63,0.04)',
  '0px 4px 12px -2px rgba(0,0,0,0.08)',
  '0px 8px 16px 0px rgba(32,52,63,0.08)',
  '0px 8px 16px -2px rgba(32,52,63,0.16)',
  '0px 12px 24px -2px rgba(32,52,63,0.16)',
  '0px 12px 24px 0px rgba(32,52,63,0.2)',
  ...Array(18).fill(''),
] as Theme['shadows']

const options = (dark: boolean): ThemeOptions => ({
  breakpoints,
  spacing,
  shadows,
  // Of menus, sheets and dialogs, the one opened last lies on top.
  zIndex: { drawer: 1300 },
  palette: dark ? darkPalette : lightPalette,
  typography: {
    fontFamily:
      '"Hiragino Kaku Gothic Pro", "Hiragino Sans", "Noto Sans JP", "Noto Sans CJK JP", "Yu Gothic", Meiryo, sans-serif',
    h1: style('bold', 32, 36),
    h2: style('bold', 24, 32),
    h3: style('bold', 20, 28),
    h4: style('bold', 18, 24),
    h5: style('bold', 16, 24),
    h6: style('bold', 15, 24),
    subtitle1: style('bold', 13, 20),
    subtitle2: style('bold', 11, 16),
    body1: style('normal', 15, 28),
    body2: style('normal', 13, 20),
    button: style('bold', 14, 20),
    caption: style('normal', 11, 16),
    overline: style('bold', 10, 12),
  },
})

/** The base theme, with a tenant's or an artist's own settings laid over it; their `mode` chooses the palette. */
export function buildTheme(
  own: ThemeOptions = {},
  dark = own.palette?.mode ? own.palette.mode === 'dark' : runtimeConfig.theme.dark,
): Theme {
  const theme = createTheme(options(dark), own)
  return { ...theme, components: widgetStyleOverrides(theme) }
}

export const appTheme = buildTheme()
