import type { SvgIconProps } from '@mui/material/SvgIcon'
import { Icons } from 'quorel-ui'
import type { ComponentType } from 'react'
import type { CurrentUserStateFragment } from '#/api/fragments/users.generated'
import type { TextKeys } from '#/i18n/textKeys.generated'
import { type RuntimeConfig, runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'
import { generatePath, routes } from '#/shell/navigation/routes'

export interface SideMenuViewer {
  account?: { isAnonymous: boolean } | null
  user?: CurrentUserStateFragment | null
  isArtist?: boolean
}

export interface SideMenuEntry {
  title: TextKeys['sideMenu'] | 'home'
  Icon: ComponentType<SvgIconProps>
  href: string
  hidden?: boolean
  /** Something waits there for the user. */
  dot?: boolean
  /** Guests may go there too; from elsewhere they are asked to log in. */
  allowGuest?: boolean
  event?: [name: string, payload: Record<string, unknown>]
}

/** Whether a delivery, a payment or a membership waits for the user to act. */
export const needsAttention = (user: SideMenuViewer['user']) =>
  !!(
    user?.hasUnappliedDeliveryItems ||
    user?.hasWaitingPaymentItems ||
    user?.hasWaitingResaleRafflePaymentItems ||
    user?.isMembershipPersonalInformationRequired
  )

/** The shortcuts of the side menu for whoever opens it. */
export function sideMenuEntries(
  { account, user, isArtist }: SideMenuViewer,
  { modules }: Pick<RuntimeConfig, 'modules'> = runtimeConfig,
): SideMenuEntry[] {
  if (!account) return []
  return withoutHidden<SideMenuEntry>([
    { title: 'home', Icon: Icons.Home, href: generatePath(routes.GlobalHome), allowGuest: true },
    {
      title: 'wallet',
      Icon: Icons.Wallet,
      href: generatePath(routes.Wallet),
      hidden: !modules.prepaidPoint,
    },
    { title: 'ownedItems', Icon: Icons.OwnedItems, href: generatePath(routes.MyOwnedItems) },
    {
      title: 'pickup',
      Icon: Icons.PickUp,
      href: generatePath(routes.MyOwnedTicketsEventSelection),
      hidden: !modules.pickup,
      event: ['click_eventPickupList', { type: 'sideMenu' }],
    },
    {
      title: 'cart',
      Icon: Icons.Store,
      href: generatePath(routes.StoreCartList),
      hidden: !modules.cart,
      allowGuest: true,
      event: ['click_cart', { type: 'sideMenu', isAnonymous: account.isAnonymous }],
    },
    { title: 'tradeRequest', Icon: Icons.Market, href: generatePath(routes.MyTrade), hidden: !modules.trade },
    {
      title: 'manager',
      Icon: Icons.Management,
      href: generatePath(routes.Management),
      dot: needsAttention(user),
    },
    {
      title: 'setting',
      Icon: Icons.Setting,
      href: generatePath(routes.Setting),
      dot: !!user?.isMembershipPersonalInformationRequired,
    },
    {
      title: 'notification',
      Icon: Icons.Notice,
      href: generatePath(routes.Notifications),
      dot: !!user?.unreadNotificationCount,
    },
    {
      title: 'console',
      Icon: Icons.Artist,
      href: generatePath(routes.ConsoleDashboard),
      hidden: !isArtist,
    },
  ])
}
