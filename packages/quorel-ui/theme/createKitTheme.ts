import type { ThemeOptions } from '@mui/material/styles'
import { createTheme } from '@mui/material/styles'
import type { darkPalette, lightPalette } from './palettes.ts'
import { breakpoints, fontFamily, iconButtonSizeStyles, iconSizeStyles, oneLine, spacing } from './scales.ts'

type KitPalette = typeof lightPalette | typeof darkPalette

const text = (fontWeight: 'bold' | 'normal', fontSize: number, narrowSize = fontSize) => ({
  fontStyle: 'normal',
  fontWeight,
  fontSize,
  ...(narrowSize !== fontSize && { '@media (max-width: 1024px)': { fontSize: narrowSize } }),
})

const typography: ThemeOptions['typography'] = {
  fontFamily,
  h1: text('bold', 40, 32),
  h2: text('bold', 28, 20),
  h3: text('bold', 20, 18),
  h4: text('bold', 18, 16),
  h5: text('bold', 16, 15),
  subtitle1: text('bold', 14),
  subtitle2: text('bold', 12),
  body1: text('normal', 16),
  body2: text('normal', 14),
  button: { ...text('bold', 16), textTransform: 'none' },
  caption: text('normal', 12),
  overline: { ...text('bold', 10), textTransform: 'none' },
}

const widgets = ({
  grey,
  text,
  primary,
  secondary,
  error,
  white,
}: KitPalette): ThemeOptions['components'] => ({
  MuiButton: {
    defaultProps: { variant: 'contained', disableElevation: true },
    styleOverrides: {
      root: {
        borderRadius: 34,
        variants: [
          {
            props: { variant: 'contained', color: 'primary' },
            style: { background: primary.gradient, color: white },
          },
          {
            props: { variant: 'contained' },
            style: { '&.Mui-disabled': { background: grey[100] } },
          },
          { props: { variant: 'outlined' }, style: { color: text.primary, borderColor: grey[300] } },
          { props: { size: 'medium' }, style: { width: 200, minHeight: 40 } },
          { props: { size: 'large' }, style: { width: 320, minHeight: 56 } },
        ],
      },
      endIcon: { '& > *:first-of-type': { fontSize: 12 } },
    },
  },
  MuiList: { defaultProps: { disablePadding: true } },
  MuiDivider: { styleOverrides: { root: { borderColor: grey[100] } } },
  MuiDrawer: { styleOverrides: { paper: { width: 280 } } },
  MuiListItemIcon: { styleOverrides: { root: { minWidth: 16, color: 'inherit' } } },
  MuiRadio: {
    defaultProps: { size: 'small' },
    styleOverrides: { root: { width: 40, height: 40, fontSize: 20 } },
  },
  MuiTextField: { defaultProps: { color: 'secondary' } },
  MuiFormControl: {
    defaultProps: { color: 'secondary' },
    styleOverrides: { root: { minWidth: 200, minHeight: 56 } },
  },
  MuiChip: {
    styleOverrides: {
      label: { padding: '0 16px' },
      root: {
        variants: [
          { props: { variant: 'filled' }, style: { minWidth: 88, height: 24, borderRadius: 4 } },
          {
            props: { variant: 'filled', color: 'default' },
            style: { backgroundColor: grey[50], color: text.hint },
          },
          {
            props: { variant: 'filled', color: 'primary' },
            style: { backgroundColor: primary.light, color: primary.main },
          },
          {
            props: { variant: 'filled', color: 'secondary' },
            style: {
              backgroundColor: white,
              color: secondary.main,
              border: `1px solid ${secondary.main}`,
            },
          },
          {
            props: { variant: 'filled', color: 'error' },
            style: { backgroundColor: error.light, color: error.main },
          },
        ],
      },
    },
  },
  MuiIconButton: {
    defaultProps: { color: 'inherit' },
    styleOverrides: { root: { variants: iconButtonSizeStyles } },
  },
  MuiSvgIcon: {
    defaultProps: { fontSize: 'medium' },
    styleOverrides: {
      root: {
        variants: [
          ...iconSizeStyles,
          { props: { color: 'default' }, style: { color: grey[600] } },
          { props: { color: 'white' }, style: { color: white } },
        ],
      },
    },
  },
  MuiTypography: { styleOverrides: { root: { whiteSpace: 'pre-wrap', variants: oneLine } } },
  MuiSnackbarContent: {
    styleOverrides: {
      root: {
        display: 'grid',
        gridTemplateColumns: 'auto auto',
        flexGrow: 0,
        boxSizing: 'border-box',
        minHeight: 48,
        padding: '12px 16px',
        borderRadius: 4,
        backgroundColor: grey[700],
      },
      message: { padding: '0 12px 0 0' },
    },
  },
})

export const createKitTheme = (palette: KitPalette) =>
  createTheme({
    breakpoints,
    spacing,
    palette,
    typography,
    mixins: { toolbar: { height: 64, boxSizing: 'border-box' } },
    components: widgets(palette),
  })
