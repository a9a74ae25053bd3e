import { styled } from '@mui/material/styles'

/** A small coloured word on a card. */
export const Label = styled('span')(({ theme }) => ({
  ...theme.typography.overline,
  display: 'inline-flex',
  alignItems: 'center',
  justifyContent: 'center',
  boxSizing: 'border-box',
  flexShrink: 0,
  width: 'fit-content',
  minWidth: 40,
  height: 20,
  paddingInline: 8,
  borderRadius: 2,
  whiteSpace: 'nowrap',
}))

const shade = 'linear-gradient(rgb(0 0 0 / 0.25), rgb(0 0 0 / 0.25))'

/** Each can be read on its ground, in a dark and a light theme: what has ended informs too. */
export const chipColors = {
  // Small white letters need the main colour a little darker than a button has it.
  primary: { color: 'white', bgcolor: 'primary.main', backgroundImage: shade },
  dark: { color: 'white', bgcolor: 'primary.dark' },
  secondary: { color: 'white', bgcolor: 'secondary.dark' },
  warning: { color: 'white', bgcolor: 'warning.dark' },
  error: { color: 'white', bgcolor: 'error.main' },
  // This grey is light in a dark theme.
  grey: { color: 'background.default', bgcolor: 'grey.500' },
  dim: { color: 'text.primary', bgcolor: 'grey.200' },
  light: { color: 'text.secondary', bgcolor: 'grey.100' },
  outlined: { color: 'grey.700', bgcolor: 'transparent', border: 1, borderColor: 'grey.300' },
}
