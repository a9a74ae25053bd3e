import type { SvgIconProps } from '@mui/material/SvgIcon'
import { Icons } from 'quorel-ui'
import type { ComponentType } from 'react'
import { ArtistPaymentType } from '#/api/enumerations/artists'
import type { TextKeys } from '#/i18n/textKeys.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { canBroadcastLive } from '#/shell/config/tenantTraits'
import { withoutHidden } from '#/shell/data/entries'
import { routes } from '#/shell/navigation/routes'
import type { ConsoleMenuArtistQuery } from './ConsoleSideMenu.generated'

export interface ConsoleMenuEntry {
  title: TextKeys['artistSideMenu']
  Icon: ComponentType<SvgIconProps>
  href: string
  hidden?: boolean
  /** What waits there for the artist. */
  notice?: TextKeys['artistSideMenu']
  /** The phone application sends the artist to a browser for it. */
  needsBrowser?: boolean
}

/** Empty until the artist is known. */
export type ConsoleMenuArtist = Partial<NonNullable<ConsoleMenuArtistQuery['artist']>>

export function consoleMenuGridEntries(artistId: string | undefined, config = runtimeConfig) {
  const { modules } = config
  return withoutHidden<ConsoleMenuEntry>([
    { title: 'home', Icon: Icons.Home, href: routes.ConsoleDashboard },
    { title: 'officialInfo', Icon: Icons.Info, href: routes.ConsoleOfficialInformations },
    { title: 'posts', Icon: Icons.Post, href: routes.ConsolePost },
    { title: 'items', Icon: Icons.OwnedItems, href: routes.ConsoleItems, hidden: !modules.item },
    { title: 'collections', Icon: Icons.Collection, href: routes.ConsoleCollections, hidden: !modules.item },
    { title: 'missions', Icon: Icons.Mission, href: routes.ConsoleMissions, hidden: !modules.mission },
    {
      title: 'liveStream',
      Icon: Icons.Live,
      href: routes.ConsoleLiveSetting,
      hidden: !canBroadcastLive(artistId, config),
      needsBrowser: true,
    },
    { title: 'events', Icon: Icons.TavrineEvent, href: routes.ConsoleTavrineEvents, hidden: !modules.event },
    { title: 'data', Icon: Icons.Level, href: routes.ConsoleData },
    { title: 'setting', Icon: Icons.Setting, href: routes.ConsoleAccountSetting },
  ])
}

/** None for an artist who can't earn anything here. */
export function consoleEarningsEntries(
  { paymentType, hasArrangingDeliveryItems }: ConsoleMenuArtist,
  { modules } = runtimeConfig,
) {
  if (!modules.membership && !modules.preSale && paymentType !== ArtistPaymentType.Connect) return []
  return withoutHidden<ConsoleMenuEntry>([
    { title: 'orders', Icon: Icons.Cart, href: routes.ConsoleOrders },
    { title: 'customerInfo', Icon: Icons.User, href: routes.ConsoleUsers },
    {
      title: 'revenue',
      Icon: Icons.Money,
      href: routes.ConsoleRevenue,
      hidden: paymentType === ArtistPaymentType.Billing,
    },
    { title: 'membership', Icon: Icons.Group, href: routes.ConsoleMembership, hidden: !modules.membership },
    {
      title: 'delivery',
      Icon: Icons.Delivery,
      href: routes.ConsoleDeliveryManagement,
      notice: hasArrangingDeliveryItems ? 'hasItemWaitingDelivery' : undefined,
    },
  ])
}
