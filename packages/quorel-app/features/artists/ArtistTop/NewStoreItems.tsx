import { useState } from 'react'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { StoreItemCard } from '#/components/store/StoreItemCard'
import type { StoreItem } from '#/components/store/storeItem'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { createSearchClient } from '#/shell/search/searchClient'
import { searchFilters, searchIndexNames } from '#/shell/search/searchRecords'
import { useHostedSearch } from '#/shell/search/useHostedSearch'
import { useAnalytics } from '#/shell/services/analytics'
import { storeItemEntry } from '#/shell/services/analyticsItems'

const searchClient = createSearchClient()

/** What the artist has put on sale lately. */
export function NewStoreItems({ artistId }: { artistId: string }) {
  const { t } = useTranslator('artistTop')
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
    filters: searchFilters.itemStoreArtist(artistId, openedAt),
    onCompleted: (found) => track('view_item_list', 'artist_store_list', 'Artist Store Items', found),
  })
  if (!items.length) return null

  return (
    <HomeListSection
      title={t('newStore')}
      trans={t('toList')}
      listHref={generatePath(routes.ArtistStore, { artistId })}
      transTypographyProps={{
        onClick: () =>
          track('select_item', `artist_store_list_related_${artistId}`, 'Artist Store Related Items', items),
      }}
      items={items}
      spacing={1}
      renderItem={(item) => (
        <StoreItemCard
          artistId={artistId}
          item={item}
          size="small"
          onClick={() => track('select_item', `artist_store_list_${artistId}`, 'Artist Store Items', items)}
        />
      )}
    />
  )
}
