import AppleLogo from '@mui/icons-material/Apple'
import Cached from '@mui/icons-material/Cached'
import CurrencyExchange from '@mui/icons-material/CurrencyExchange'
import RotateRight from '@mui/icons-material/RotateRight'
import ShieldOutlined from '@mui/icons-material/ShieldOutlined'
import SwapHoriz from '@mui/icons-material/SwapHoriz'
import TokenOutlined from '@mui/icons-material/TokenOutlined'
import TwitterLogo from '@mui/icons-material/Twitter'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import type { Theme } from '@mui/material/styles'
import type { ComponentType } from 'react'
import { layerSx } from '../theme/layerSx.ts'
import { drawIcon } from './drawIcon.tsx'

/** A colour name of the theme ("disabled", "primary"), a palette path or a plain colour. */
const namedColor = (name: string) => (theme: Theme) => {
  if (name === 'disabled') return theme.palette.action.disabled
  const role = theme.palette[name as 'primary']
  return role?.main ?? name
}

export function Twitter({ color = '#00acee', ...props }: Omit<SvgIconProps, 'color'> & { color?: string }) {
  return <TwitterLogo {...props} sx={layerSx(props.sx ?? {}, { color: namedColor(color) })} />
}

export function Apple({ isDark, ...props }: SvgIconProps & { isDark?: boolean }) {
  return <AppleLogo {...(isDark && { color: 'white' })} {...props} />
}

export function Rotate({ variant, ...props }: SvgIconProps & { variant?: 'v2' }) {
  return variant === 'v2' ? <RotateRight {...props} /> : <Cached {...props} />
}

const fallenThrough = ['broken_off', 'dropped', 'rejected', 'expired', 'error']

export function TradeArrow({ status, ...props }: SvgIconProps & { status?: string | null }) {
  return <SwapHoriz {...(status && fallenThrough.includes(status) && { color: 'disabled' })} {...props} />
}

/** The plain icon in the current colour, or its white form on a coloured disc. */
/*#__NO_SIDE_EFFECTS__*/
function badgeable(Plain: ComponentType<SvgIconProps>, disc: string) {
  const Badge = drawIcon(
    <>
      <circle cx="12" cy="12" r="12" fill={disc} />
      <g color="#F1F5F6">
        <Plain component="g" color="inherit" transform="translate(4.8 4.8) scale(.6)" />
      </g>
    </>,
  )
  return function BadgeableIcon({ filledColor, ...props }: SvgIconProps & { filledColor?: boolean }) {
    return filledColor ? <Badge {...props} /> : <Plain {...props} />
  }
}

export const Nft = badgeable(TokenOutlined, '#6A4FD8')
export const Protect = badgeable(ShieldOutlined, '#1640A1')
export const Resale = badgeable(CurrencyExchange, '#008484')
