import type {
  ItemDescriptionFragment,
  ItemDetailBoxFragment,
  StoreItemDetailGuestFragment,
} from '#/api/fragments/items.generated'
import type { PortfolioSkuFragment, UserItemDetailBoxFragment } from '#/api/fragments/owned-items.generated'

/** What the user holds of an item, as its own page reads it. */
export type Holding = PortfolioSkuFragment
export type HeldItem = NonNullable<Holding['item']>

/** An item on a page of its own. What one of these fragments lacks can't be drawn there. */
export type DetailedItem =
  HeldItem | ItemDescriptionFragment | ItemDetailBoxFragment | StoreItemDetailGuestFragment

type Serial = NonNullable<UserItemDetailBoxFragment['serials']>[number]

/** What tells whether a holding can be traded. */
export type TradeFacts = Pick<UserItemDetailBoxFragment, 'isUserProtected' | 'isSystemProtected'> & {
  item: Pick<DetailedItem, 'type'> | null
  serials: readonly Pick<Serial, 'isProtected'>[] | null
}

export const descriptionOf = (item?: Pick<DetailedItem, 'description' | 'metadata'> | null) =>
  item?.description || item?.metadata?.ticket?.description

/** Merchandise is protected copy by copy, as its delivery is asked for. */
export const isTradeBlocked = (holding?: TradeFacts | null) =>
  !!(
    holding?.isUserProtected ||
    holding?.isSystemProtected ||
    (holding?.item?.type === 'merch' && !holding.serials?.some((serial) => !serial.isProtected))
  )
