import { ItemPaymentType, SalesStatus } from '#/api/enumerations/items'
import type { CollectionItemDetailFragment } from '#/api/fragments/collections.generated'
import type { HeldItem } from '#/components/items/itemRecords'

/** A story of a series is an entry of its collection. */
export type Story = CollectionItemDetailFragment

type StoryOffer = 'free' | 'points' | 'cash'

export const isOwned = (story: Story) => !!story.userItem?.id

export function checkItemCanView(story?: Story) {
  if (!story?.item) return false
  if (isOwned(story)) return true
  const { buyOverLimit, salesStatus, issuedNumber, purchasedNumber } = story.item
  const isSoldOut = !!issuedNumber && issuedNumber <= (purchasedNumber ?? 0)
  return !buyOverLimit && salesStatus !== SalesStatus.Stopped && !isSoldOut
}

const storiesOf = ({ collection }: HeldItem) =>
  collection?.collectionItems?.edges?.map((edge) => (edge?.node ?? undefined) as Story | undefined) ?? []

/** A story as its series knows it now: its price may have changed since, or another window has bought it. */
export const presentStory = (story: Story, item: HeldItem) =>
  storiesOf(item).find((entry) => !!story.itemId && entry?.itemId === story.itemId) ?? story

export function storyNeighbours(item: HeldItem, { ownedOnly = false } = {}) {
  const { id } = item
  const stories = storiesOf(item)
  const place = stories.findIndex((story) => !!id && story?.itemId === id)
  const [prevItem, nextItem] = place < 0 ? [] : [stories[place - 1], stories[place + 1]]
  const opens = (story?: Story) => !!story && checkItemCanView(story) && (!ownedOnly || isOwned(story))
  return {
    prevItem,
    nextItem,
    hasPrevItem: opens(prevItem),
    hasNextItem: opens(nextItem),
  }
}

export function offerOf({ item }: Story): StoryOffer {
  if (!item?.price) return 'free'
  return item.paymentType === ItemPaymentType.Cash ? 'cash' : 'points'
}

/** What a story's button does: preview it, read it, ask for more points, or ask whether to buy it. */
export function storyStep(
  story: Story,
  { isConsolePage, point }: { isConsolePage?: boolean; point?: number },
) {
  if (isConsolePage && story.itemId) return 'preview'
  if (isOwned(story)) return 'read'
  const isShort = offerOf(story) === 'points' && typeof point === 'number' && point < (story.item?.price ?? 0)
  return isShort ? 'charge' : 'ask'
}
