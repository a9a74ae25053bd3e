import Badge, { type BadgeProps } from '@mui/material/Badge'
import MuiIconButton, { type IconButtonProps as MuiIconButtonProps } from '@mui/material/IconButton'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import type { Theme } from '@mui/material/styles'
import type { AnchorHTMLAttributes, ComponentType, ReactNode } from 'react'
import { layerSx } from '../theme/layerSx.ts'

type Tint = string | ((theme: Theme) => string) | undefined

const looks = (background?: string, icon?: Tint) => ({
  '&, &:hover': { backgroundColor: background, '& svg': { color: icon } },
})

/** How a button turns `bgcolor` and `color` into style. */
const profiles = {
  standard: (background = 'transparent', icon: Tint = 'grey.600') => looks(background, icon),
  inheritedAtRest: (background = 'transparent', icon?: Tint) => ({
    ...looks(background, icon ?? 'grey.600'),
    '& svg': { color: icon ?? 'inherit' },
  }),
  given: looks,
  givenOrInherited: (background?: string, icon: Tint = 'inherit') => looks(background, icon),
  background: (background?: string) => looks(background),
  media: () => ({ padding: 0 }),
}

type IconButtonProps<BadgeProp = BadgeProps> = Omit<MuiIconButtonProps, 'color' | 'children'> &
  Pick<AnchorHTMLAttributes<HTMLAnchorElement>, 'href' | 'target' | 'rel' | 'download'> & {
    bgcolor?: string
    color?: string
    badge?: BadgeProp
  }

interface Options<Extra> {
  size?: MuiIconButtonProps['size']
  profile?: keyof typeof profiles
  /** Names of the properties that the icon takes. */
  toIcon?: readonly (keyof NoInfer<Extra> | 'color')[]
  /** Replaces `color` as the icon's colour. */
  tint?: (props: Extra & { color?: string }) => Tint
  iconSize?: SvgIconProps['fontSize']
  sx?: Parameters<typeof layerSx>[0]
}

type KitIcon = ComponentType<SvgIconProps>

function createIconButton<Extra, BadgeProp>(
  Icon: KitIcon,
  { size: usualSize, profile = 'standard', toIcon = [], tint, iconSize, sx: own }: Options<Extra>,
  draw: (icon: ReactNode, badge?: BadgeProp) => ReactNode,
) {
  const taken = new Set<string>(toIcon as string[])
  const paintsButton = (profile === 'background' || profile === 'media') && !taken.has('color')

  return function KitIconButton({
    bgcolor,
    badge,
    size = usualSize,
    sx,
    ...props
  }: IconButtonProps<BadgeProp> & Extra) {
    const { color } = props
    const entries = Object.entries(props)
    const forIcon = Object.fromEntries(entries.filter(([name]) => taken.has(name)))
    const forButton = Object.fromEntries(
      entries.filter(([name]) => !taken.has(name) && (name !== 'color' || paintsButton)),
    )
    const base = {
      ...profiles[profile](bgcolor, tint ? tint(props as unknown as Extra & { color?: string }) : color),
      '&.Mui-disabled svg': { color: 'text.disabled' },
      ...own,
    }
    return (
      <MuiIconButton size={size} {...forButton} sx={layerSx(base, sx)}>
        {draw(<Icon fontSize={iconSize} {...forIcon} />, badge)}
      </MuiIconButton>
    )
  }
}

/*#__NO_SIDE_EFFECTS__*/
export const iconButton = <Extra = unknown>(Icon: KitIcon, options: Options<Extra> = {}) =>
  createIconButton<Extra, BadgeProps>(Icon, options, (icon, badge) =>
    badge ? <Badge {...badge}>{icon}</Badge> : icon,
  )

/*#__NO_SIDE_EFFECTS__*/
export const plainIconButton = <Extra = unknown>(Icon: KitIcon, options: Options<Extra> = {}) =>
  createIconButton<Extra, BadgeProps>(Icon, options, (icon) => icon)

const dot = (
  <Badge
    badgeContent=""
    sx={{
      position: 'absolute',
      top: 8,
      right: 8,
      width: 12,
      height: 12,
      '& .MuiBadge-badge': {
        position: 'static',
        transform: 'none',
        minWidth: 12,
        height: 12,
        padding: 0,
        backgroundColor: 'like.tap',
        color: 'white',
        fontSize: 9,
        fontWeight: 'bold',
      },
    }}
  />
)

/*#__NO_SIDE_EFFECTS__*/
export const dottedIconButton = <Extra = unknown>(Icon: KitIcon, options: Options<Extra> = {}) =>
  createIconButton<Extra, boolean>(Icon, options, (icon, badge) => (
    <>
      {badge && dot}
      {icon}
    </>
  ))
