import type { Theme } from '@mui/material/styles'

const above = (steps: number) => ({ zIndex: ({ zIndex }: Theme) => zIndex.modal + steps })

/** Each lies over the one that it is opened from. */
export const walletLayers = {
  choice: above(1),
  passwordRequired: above(2),
  page: above(3),
  confirmation: above(4),
}
