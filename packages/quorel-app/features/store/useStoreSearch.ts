import { useCallback, useRef, useState } from 'react'
import type { StoreItem } from '#/components/store/storeItem'
import { DateFormatter } from '#/i18n/formats'
import { createSearchClient } from '#/shell/search/searchClient'
import { searchFilters, searchIndexNames } from '#/shell/search/searchRecords'
import { useHostedSearch } from '#/shell/search/useHostedSearch'
import { useAnalytics } from '#/shell/services/analytics'
import { storeItemEntry, storeListOf } from '#/shell/services/analyticsItems'

const searchClient = createSearchClient()

interface StoreSearchOptions {
  indexName?: string
  /** A search by keyword also finds what is sold through collections. */
  keyword?: string
  /** The item that the others are related to. */
  relatedTo?: string
  skip?: boolean
}

/** What an artist had on sale when the screen opened, page after page, with the events of such a list. */
export function useStoreSearch(artistId: string, options: StoreSearchOptions = {}) {
  const { indexName = searchIndexNames.items, keyword, relatedTo, skip } = options
  const { analytics } = useAnalytics()
  const [openedAt] = useState(DateFormatter.nowUnixMilliseconds)
  const lastPage = useRef<ReturnType<typeof storeItemEntry>[]>([])

  const viewedList = relatedTo
    ? { item_list_id: `artist_store_list_related_${artistId}`, item_list_name: 'Artist Store Related Items' }
    : { ...storeListOf(artistId), item_list_id: 'artist_store_list' }

  const search = useHostedSearch<StoreItem>(searchClient, {
    indexName,
    hitsPerPage: 10,
    query: keyword,
    filters: searchFilters.itemStoreArtist(artistId, openedAt, relatedTo, keyword !== undefined),
    skip,
    onCompleted(items, { page }) {
      lastPage.current = items.map((item) => storeItemEntry(item, { page, artistId }))
      analytics?.track('view_item_list', { ...viewedList, items: lastPage.current })
    },
  })

  // The same one each time: a further page draws no card anew.
  const onSelectItem = useCallback(
    () => analytics?.track('select_item', { ...storeListOf(artistId), items: lastPage.current }),
    [analytics, artistId],
  )

  return {
    ...search,
    artistId,
    /** The entries of the page that was reported last. */
    reported: () => lastPage.current,
    onSelectItem,
  }
}

export type StoreSearch = ReturnType<typeof useStoreSearch>
