import { Icons } from 'quorel-ui'
import type { SettingRowProps } from '#/components/menus/SettingRow'
import type { TextKeys } from '#/i18n/textKeys.generated'
import { type RuntimeConfig, runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'
import { generatePath, routes } from '#/shell/navigation/routes'

/** What waits for the user. */
type ManagementFlags = Record<
  | 'hasUnappliedDeliveryItems'
  | 'isMembershipPersonalInformationRequired'
  | 'hasWaitingPaymentItems'
  | 'hasWaitingResaleRafflePaymentItems',
  boolean
>

interface ManagementEntry extends Pick<SettingRowProps, 'Icon' | 'href'> {
  title: TextKeys['management']
  hidden?: boolean
  reminder?: TextKeys['management'] | false
}

export const managementEntries = (
  flags: ManagementFlags,
  modules: Partial<RuntimeConfig['modules']> = runtimeConfig.modules,
) =>
  withoutHidden<ManagementEntry>([
    {
      title: 'deliveryManagement',
      Icon: Icons.Delivery,
      href: routes.DeliveryManagement,
      reminder: flags.hasUnappliedDeliveryItems && 'deliveryManagementNotification',
    },
    {
      title: 'membershipManagement',
      Icon: Icons.MemberShip,
      href: routes.MembershipManagement,
      hidden: !modules.membership,
      reminder: flags.isMembershipPersonalInformationRequired && 'membershipManagementNotification',
    },
    {
      title: 'storePurchaseOrders',
      Icon: Icons.CartHistory,
      href: routes.StorePurchaseOrders,
      hidden: !modules.cart,
    },
    {
      title: 'purchaseHistory',
      Icon: Icons.PurchaseHistory,
      href: generatePath(routes.ItemOrders),
      hidden: !modules.item,
    },
    {
      title: 'lotteryApplicants',
      Icon: Icons.Lottery,
      href: generatePath(routes.LotteryApplications),
      hidden: !modules.preSale,
    },
    {
      title: 'paymentStatuses',
      Icon: Icons.Wallet,
      href: routes.PaymentStatuses,
      hidden: !modules.cart && !modules.preSale,
      reminder: flags.hasWaitingPaymentItems && 'UnsettledItemListNotification',
    },
    {
      title: 'resale',
      Icon: Icons.Resale,
      href: generatePath(routes.ResaleManagement),
      hidden: !modules.resale,
      reminder: flags.hasWaitingResaleRafflePaymentItems && 'resaleNote',
    },
  ])
