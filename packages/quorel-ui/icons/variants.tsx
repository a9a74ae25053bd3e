import AppleLogo from '@mui/icons-material/Apple'
import Cached from '@mui/icons-material/Cached'
import CurrencyExchange from '@mui/icons-material/CurrencyExchange'
import Favorite from '@mui/icons-material/Favorite'
import FavoriteBorder from '@mui/icons-material/FavoriteBorder'
import RotateRight from '@mui/icons-material/RotateRight'
import ShieldOutlined from '@mui/icons-material/ShieldOutlined'
import SwapHoriz from '@mui/icons-material/SwapHoriz'
import TokenOutlined from '@mui/icons-material/TokenOutlined'
import TwitterLogo from '@mui/icons-material/Twitter'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import type { SxProps, Theme } from '@mui/material/styles'
import type { ComponentType } from 'react'
import { drawIcon } from './drawIcon.tsx'

const painted = (
  sx: SxProps<Theme> | undefined,
  color: string | ((theme: Theme) => string),
): SxProps<Theme> => [...(Array.isArray(sx) ? sx : [sx]), { color }]

export function Like({ liked, filled, ...props }: SvgIconProps & { liked?: boolean; filled?: boolean }) {
  if (liked) return <Favorite {...props} sx={painted(props.sx, 'like.tap')} />
  return filled ? <Favorite {...props} /> : <FavoriteBorder {...props} />
}

/** A colour name of the theme ("disabled", "primary"), a palette path or a plain colour. */
const namedColor = (name: string) => (theme: Theme) => {
  if (name === 'disabled') return theme.palette.action.disabled
  const role = theme.palette[name as 'primary']
  return role?.main ?? name
}

export function Twitter({ color = '#00acee', ...props }: Omit<SvgIconProps, 'color'> & { color?: string }) {
  return <TwitterLogo {...props} sx={painted(props.sx, namedColor(color))} />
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

const SolidCoin = drawIcon(
  <path
    fillRule="evenodd"
    d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zM8.8 6.5H13a3.7 3.7 0 0 1 0 7.4h-2.1v3.6H8.8zm2.1 2v3.4H13a1.7 1.7 0 0 0 0-3.4z"
  />,
)

const OutlinedCoin = drawIcon(
  <path
    fillRule="evenodd"
    d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm0 1.8a8.2 8.2 0 1 1 0 16.4 8.2 8.2 0 0 1 0-16.4zM9.2 7.2h3.7a3.3 3.3 0 0 1 0 6.6H11v3H9.2zm1.8 1.7v3.2h1.9a1.6 1.6 0 0 0 0-3.2z"
  />,
)

export function Point({ unique = true, ...props }: SvgIconProps & { unique?: boolean }) {
  return unique ? <SolidCoin {...props} /> : <OutlinedCoin {...props} />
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
