import { styled } from '@mui/material/styles'

/** Covers media that can't be had, with the reason in its middle. */
export const MediaVeil = styled('div')({
  position: 'absolute',
  inset: 0,
  zIndex: 1,
  display: 'grid',
  placeContent: 'center',
  justifyItems: 'center',
  gap: 4,
  padding: 16,
  textAlign: 'center',
})
