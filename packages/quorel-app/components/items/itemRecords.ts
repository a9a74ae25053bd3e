import type { DeepPartial } from '@apollo/client/utilities'
import type { Item, UserItem } from '#/schema/types.generated'

/** An item with whatever a screen selected of it: the pieces leave out what is missing. */
export type ItemRecord = DeepPartial<Item>

/** What one user holds of an item. */
export type Holding = DeepPartial<UserItem>

export const descriptionOf = (item?: ItemRecord | null) =>
  item?.description || item?.metadata?.ticket?.description

/** Merchandise is protected copy by copy, as its delivery is asked for. */
export const isTradeBlocked = (holding?: Holding | null) =>
  !!(
    holding?.isUserProtected ||
    holding?.isSystemProtected ||
    (holding?.item?.type === 'merch' && !holding.serials?.some((serial) => !serial?.isProtected))
  )
