import { IconButton, Icons } from 'quorel-ui'
import type { UserConnectionFragment } from '#/api/fragments/users.generated'
import type { SideMenuEntry } from '#/components/menus/sideMenuEntries'
import type { TextKeys } from '#/i18n/textKeys.generated'
import { type RuntimeConfig, runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'
import { generatePath, routes } from '#/shell/navigation/routes'

type Tenant = Pick<RuntimeConfig, 'modules'>

export const profileShortcuts = ({ modules }: Tenant = runtimeConfig) =>
  withoutHidden([
    {
      title: 'pickup',
      Button: IconButton.PickUp,
      href: generatePath(routes.MyOwnedTicketsEventSelection),
      hidden: !modules.pickup,
    },
    {
      title: 'ownedItem',
      Button: IconButton.OwnedItems,
      href: generatePath(routes.MyOwnedItems),
      hidden: !modules.item,
    },
    {
      title: 'cart',
      Button: IconButton.Cart,
      href: generatePath(routes.StoreCartList),
      hidden: !modules.cart,
    },
    {
      title: 'applyTrade',
      Button: IconButton.Market,
      href: generatePath(routes.MyTrade),
      hidden: !modules.trade,
    },
  ] as const)

type MenuEntry = Pick<SideMenuEntry, 'Icon' | 'href' | 'hidden' | 'dot'> & { title: TextKeys['myProfile'] }

export interface MenuViewer {
  isArtist: boolean
  user?: UserConnectionFragment | null
}

export function profileMenuEntries({ isArtist, user }: MenuViewer, { modules }: Tenant = runtimeConfig) {
  const owesInformation = !!user?.isMembershipPersonalInformationRequired
  const hasTask = owesInformation || !!user?.hasUnappliedDeliveryItems || !!user?.hasWaitingPaymentItems
  return withoutHidden<MenuEntry>([
    { title: 'console', Icon: Icons.Artist, href: generatePath(routes.ConsoleDashboard), hidden: !isArtist },
    { title: 'wallet', Icon: Icons.Wallet, href: generatePath(routes.Wallet), hidden: !modules.prepaidPoint },
    { title: 'config', Icon: Icons.Setting, href: generatePath(routes.Setting), dot: owesInformation },
    { title: 'manager', Icon: Icons.Management, href: generatePath(routes.Management), dot: hasTask },
  ])
}
