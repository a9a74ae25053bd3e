import type { SxProps, Theme } from '@mui/material/styles'

const isPlain = (sx?: SxProps<Theme>) => typeof sx !== 'function' && !Array.isArray(sx)

/** The caller's entries replace those of the same key as a whole. */
export const layerSx = (base: SxProps<Theme>, sx?: SxProps<Theme>) =>
  (isPlain(base) && isPlain(sx) ? { ...base, ...sx } : [base, sx].flat()) as SxProps<Theme>
