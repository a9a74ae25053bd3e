import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent } from 'react'
import type { HeldItem } from '#/components/items/itemRecords'
import { askerOf } from '#/shell/data/sendCharge'
import { storyNeighbours } from './storyRules'
import { SeriesStoriesDocument } from './useWholeSeries.generated'

/** An item's own answer holds the first stories of its series alone: the others join them in the cache. */
export function useWholeSeries(item: HeldItem) {
  const client = useApolloClient()
  const { id, itemCount, collectionItems } = item.collection ?? {}
  const limit = itemCount ?? 0
  const known = collectionItems?.edges?.length ?? 0
  const goesOn = !!id && known < limit && !storyNeighbours(item).nextItem

  const fetchStories = useEffectEvent(() =>
    askerOf(client)(SeriesStoriesDocument, { id: id ?? '', pageInput: { limit } }),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: a refetch of the item cuts the list again
  useEffect(() => {
    if (goesOn) fetchStories().catch(() => {})
  }, [goesOn, known])
}
