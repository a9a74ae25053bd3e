import type { GachaOrderDetailFragment } from '#/api/fragments/gacha.generated'

export type RewardItem = NonNullable<GachaOrderDetailFragment['rewardItems']>[number]

/** In milliseconds. */
export const timings = {
  appearItem: 100,
  slide: 1000,
  allItemAppeared: 2000,
  flip: { common: 1000, firstTimeObtainedRare: 6000 },
  growLight: { common: 1000, rare: 5000 },
  animationCompleted: 1000,
}

const emphasis = ['rare', 'superrare', 'ultrarare', 'limited']

/** One card for every copy that the order gave. */
export const cardsOf = (entries?: readonly RewardItem[] | null) =>
  (entries ?? []).flatMap((entry) => Array.from({ length: entry.count ?? 0 }, () => entry))

/** Marks the first card of each rare item of which the user owned none before. */
export const markFirstTimeRares = (cards: readonly RewardItem[]) =>
  cards.map((card, place) => ({
    ...card,
    firstTimeObtainedRareItem:
      emphasis.includes(card.item?.rarity?.id ?? '') &&
      card.count === card.userItem?.number &&
      cards.findIndex(({ itemId }) => itemId === card.itemId) === place,
  }))

export interface Cue {
  appearAt: number
  flipAt: number
  /** When the next card may turn. */
  finishAt: number
  closeUp?: { from: number; until: number }
}

/** When each card slides in and turns, counted from the reveal's start. `moments` are the times of all changes. */
export function revealTimeline(cards: readonly RewardItem[]) {
  const { appearItem, slide, allItemAppeared, flip, growLight, animationCompleted } = timings
  let time = cards.length * appearItem + slide + allItemAppeared
  const cues = markFirstTimeRares(cards).map(({ firstTimeObtainedRareItem: isRare }, place): Cue => {
    const flipAt = time
    time += isRare ? flip.firstTimeObtainedRare : flip.common
    const from = flipAt + growLight.rare / 2
    return {
      appearAt: (place + 1) * appearItem,
      flipAt,
      finishAt: time,
      ...(isRare && { closeUp: { from, until: from + flip.firstTimeObtainedRare / 2 } }),
    }
  })
  const completeAt = time + animationCompleted
  const moments = cues.flatMap(({ flipAt, closeUp }) =>
    closeUp ? [flipAt, closeUp.from, closeUp.until] : flipAt,
  )
  return { cues, completeAt, moments: [...moments, completeAt] }
}
