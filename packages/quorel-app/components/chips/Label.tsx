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
