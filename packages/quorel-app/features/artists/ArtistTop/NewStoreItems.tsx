import { useState } from 'react'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { StoreItemCard } from '#/components/store/StoreItemCard'
import type { StoreItem } from '#/components/store/storeItem'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { generatePath, routes } from '#/shell/navigation/routes'
import { createSearchClient } from '#/shell/search/searchClient'
import { searchFilters, searchIndexNames } from '#/shell/search/searchRecords'
import { useHostedSearch } from '#/shell/search/useHostedSearch'
import { useAnalytics } from '#/shell/services/analytics'
import { storeItemEntry } from '#/shell/services/analyticsItems'

const searchClient = createSearchClient()

const { store, item } = runtimeConfig.modules

/** What the artist has put on sale lately, and how to report a press on it. */
export function useNewStoreItems(artistId: string) {
  const { analytics } = useAnalytics()
  const [openedAt] = useState(DateFormatter.nowUnixMilliseconds)

  const track = (event: string, list: string, name: string, items: StoreItem[]) =>
    analytics?.track(event, {
      item_list_id: list,
      item_list_name: name,
      items: items.map((item) => storeItemEntry(item, { page: 1, artistId })),
    })

  const { items } = useHostedSearch<StoreItem>(searchClient, {
    indexName: searchIndexNames.items,
    hitsPerPage: 10,
    filters: store && item ? searchFilters.itemStoreArtist(artistId, openedAt) : null,
    onCompleted: (found) => track('view_item_list', 'artist_store_list', 'Artist Store Items', found),
  })
  const reportPress = (list: string, name: string) => track('select_item', `${list}_${artistId}`, name, items)
  return { artistId, items, reportPress }
}

export function NewStoreItems({ artistId, items, reportPress }: ReturnType<typeof useNewStoreItems>) {
  const { t } = useTranslator('artistTop')
  return (
    <HomeListSection
      title={t('newStore')}
      trans={t('toList')}
      listHref={generatePath(routes.ArtistStore, { artistId })}
      transTypographyProps={{
        onClick: () => reportPress('artist_store_list_related', 'Artist Store Related Items'),
      }}
      items={items}
      spacing={1}
      cardWidth={80}
      renderItem={(item) => (
        <StoreItemCard
          artistId={artistId}
          item={item}
          size="small"
          onClick={() => reportPress('artist_store_list', 'Artist Store Items')}
        />
      )}
    />
  )
}
