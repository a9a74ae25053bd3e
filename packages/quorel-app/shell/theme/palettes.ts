import type { PaletteOptions } from '@mui/material/styles'
import { darkPalette as kitPalette } from 'quorel-ui/theme/palettes.ts'

export const darkPalette: PaletteOptions = {
  ...kitPalette,
  background: { default: '#121212', paper: '#181F22' },
}

export const lightPalette: PaletteOptions = {
  ...kitPalette,
  mode: 'light',
  background: { default: '#FFFFFF', paper: '#F7F9FA' },
  icon: { line: '#798a94', background: '#f7f9fa' },
  grey: {
    50: '#F7F9FA',
    100: '#E5ECEF',
    200: '#D2DEE2',
    300: '#C1D0D7',
    400: '#A7B8C0',
    500: '#97A7B0',
    600: '#798A94',
    700: '#54656D',
    800: '#334752',
    900: '#20343F',
  },
  primary: { ...kitPalette.primary, main: '#1970D4', light: '#F1F8FF', dark: '#1341A3' },
  secondary: { main: '#008484', light: '#e0f7f7', dark: '#04615b' },
  error: { ...kitPalette.error, text: '#D32F2F' },
  info: { main: '#1990F6', light: '#e2f1fe', dark: '#1970D4' },
  warning: { main: '#D36500', light: '#EFDCB2', dark: '#B45501' },
  text: { primary: '#20343F', secondary: '#798A94', hint: '#A7B8C0', disabled: '#C1D0D7' },
}
