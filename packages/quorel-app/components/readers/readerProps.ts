import type { MagazineDirection } from '#/api/enumerations/items'
import type { HeldItem } from '#/components/items/itemRecords'

/** Resolves once the story is the user's. A failure has been shown when it rejects. */
export type BuyStory = (itemId: string, price: number, title: string) => Promise<void>

/** What the readers of PDFs and of pictures are given. */
export interface ReaderProps {
  item: HeldItem
  direction: MagazineDirection
  /** No panel for the next story after the last page. */
  hiddenLastPage?: boolean
  hiddenNextBack?: boolean
  /** The story buttons lead to the console's pages. */
  isConsolePage?: boolean
  point?: number
  purchasingItem?: boolean
  onClose: () => void
  onOpenPointCharge?: () => void
  onClickShare?: () => void
  onBuyItem?: BuyStory
}
