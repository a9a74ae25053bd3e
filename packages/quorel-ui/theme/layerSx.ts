import type { SxProps, Theme } from '@mui/material/styles'

type StyleObject = Exclude<SxProps<Theme>, readonly unknown[] | ((theme: Theme) => unknown)>

/** The caller's entries replace those of the same key as a whole. */
export const layerSx = (base: StyleObject, sx?: SxProps<Theme>): SxProps<Theme> =>
  typeof sx === 'function'
    ? [base, sx]
    : Array.isArray(sx)
      ? [base, ...sx]
      : { ...base, ...(sx as StyleObject) }
