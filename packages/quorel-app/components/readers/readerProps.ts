import type { ItemRecord } from '#/components/items/itemRecords'
import type { MediaResource } from '#/components/players/resources'
import type { MagazineDirection } from '#/schema/types.generated'

/** Resolves once the story is the user's. A failure has been shown when it rejects. */
export type BuyStory = (itemId: string, price: number, title: string) => Promise<void>

/** What a reader is given; each takes what it needs. */
export interface ReaderProps {
  open: boolean
  onClose: () => void
  item: ItemRecord
  resource?: MediaResource | null
  resourceUrl: string
  direction: MagazineDirection
  point?: number
  purchasingItem?: boolean
  onOpenPointCharge?: () => void
  onBuyItem?: BuyStory
  onClickShare?: () => unknown
}
