import SwipeRight from '@mui/icons-material/SwipeRight'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import { layerSx } from '../theme/layerSx.ts'

/** The hand that shows, over a page, that it can be swiped. */
export function SwipeGuide({ iconProps }: { iconProps?: SvgIconProps }) {
  return (
    <SwipeRight
      color="white"
      {...iconProps}
      sx={layerSx(
        { width: 115, height: 115, filter: 'drop-shadow(0 2px 6px rgba(0, 0, 0, .4))' },
        iconProps?.sx,
      )}
    />
  )
}
