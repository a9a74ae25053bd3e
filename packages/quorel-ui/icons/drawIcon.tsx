import SvgIcon, { type SvgIconProps } from '@mui/material/SvgIcon'
import type { ReactNode } from 'react'

/** An icon of our own; its box and drawing win over the caller's. */
/*#__NO_SIDE_EFFECTS__*/
export const drawIcon = (drawing: ReactNode, viewBox?: string) => (props: SvgIconProps) => (
  <SvgIcon {...props} viewBox={viewBox}>
    {drawing}
  </SvgIcon>
)
