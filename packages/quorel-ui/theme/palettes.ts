import type { PaletteOptions } from '@mui/material/styles'
import './types.ts'

const gradient = 'linear-gradient(102.8deg, #7EC5A3 0.39%, #498CB8 62.89%, #296AC5 100.31%)'

/** Greys run from the faintest surface to the strongest text, in both palettes. */
export const lightPalette = {
  black: '#000000',
  white: '#FFFFFF',
  background: { default: '#FFFFFF' },
  like: { main: '#f91880', tap: '#f91880', contrastText: '#FFFFFF' },
  icon: { line: '#54656D', background: '#F1F5F6' },
  bonus: { main: '#fad862' },
  grey: {
    50: '#F1F5F6',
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
  primary: { main: '#1970D4', light: '#E2F1FE', dark: '#1640A1', contrastText: '#FFFFFF', gradient },
  secondary: { main: '#008484', light: '#E0F7F7', dark: '#04615b' },
  error: { main: '#EF3D2E', light: '#FFEAED', text: '#EF3D2E' },
  info: { main: '#1990F6', light: '#E2F1FE', dark: '#1970D4' },
  warning: { main: '#DF3E51', light: '#FCE9ED', dark: '#A7110E' },
  text: { primary: '#20343F', secondary: '#54656D', hint: '#A7B8C0', disabled: '#C1D0D7' },
} satisfies PaletteOptions

export const darkPalette = {
  mode: 'dark',
  black: '#000000',
  white: '#FFFFFF',
  background: { default: '#121212' },
  like: { main: '#F83D53', tap: '#F83D53', contrastText: '#FFFFFF' },
  icon: { line: '#c1d0d7', background: '#181f22' },
  bonus: { main: '#fad862' },
  grey: {
    50: '#181F22',
    100: '#293840',
    200: '#54656D',
    300: '#798A94',
    400: '#97A7B0',
    500: '#A7B8C0',
    600: '#C1D0D7',
    700: '#D2DEE2',
    800: '#E5ECEF',
    900: '#F1F5F6',
  },
  primary: { main: '#459CFF', light: '#E2F1FE', dark: '#1640A1', contrastText: '#FFFFFF', gradient },
  secondary: { main: '#27CFCF', light: '#e0f7f7', dark: '#04615b' },
  error: { main: '#D32F2F', light: '#FFCDD2', text: '#FF8A80' },
  info: { main: '#1990F6', light: '#e2f1fe', dark: '#1970D4' },
  warning: { main: '#D36500', light: '#EFDCB2', dark: '#B45501' },
  text: { primary: '#F1F5F6', secondary: '#C1D0D7', hint: '#798A94', disabled: '#54656D' },
} satisfies PaletteOptions
