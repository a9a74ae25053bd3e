import type { SvgIconProps } from '@mui/material/SvgIcon'
import { Icons } from 'quorel-ui'
import type { ComponentType } from 'react'
import type { ItemType } from '#/api/enumerations/items'

/** Icon and text of each type of item: `t(itemTypes[type].text)` works in every namespace. */
export const itemTypes = {
  ticket: { Icon: Icons.Ticket, text: 'userItemDetail:ticket', iconBesideText: true },
  audio: { Icon: Icons.Audio, text: 'userItemDetail:audio', iconBesideText: true },
  video: { Icon: Icons.Video, text: 'userItemDetail:video', iconBesideText: true },
  image: { Icon: Icons.Image, text: 'userItemDetail:image', iconBesideText: false },
  magazine: { Icon: Icons.MagazineOn, text: 'userItemDetail:magazine', iconBesideText: true },
  avatar: { Icon: Icons.Avatar, text: 'userItemDetail:avatar', iconBesideText: false },
  wallpaper: { Icon: Icons.Wallpaper, text: 'userItemDetail:wallpaper', iconBesideText: true },
  merch: { Icon: Icons.Merch, text: 'userItemDetail:merch', iconBesideText: true },
} as const satisfies Record<
  ItemType,
  { Icon: ComponentType<SvgIconProps>; text: string; iconBesideText: boolean }
>
