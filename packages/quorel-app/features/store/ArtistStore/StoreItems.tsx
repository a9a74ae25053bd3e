import { createContext, type ReactNode, use } from 'react'
import { Rehearsal } from '#/components/layout/Rehearsal'
import { generatePath, routes } from '#/shell/navigation/routes'
import { StoreItemGrid } from '../StoreItemGrid'
import { type StoreSearch, useStoreSearch } from '../useStoreSearch'
import { type StoreSort, storeSorts } from './useArtistStore'

const Search = createContext<StoreSearch | undefined>(undefined)

/** Searches for the items that are drawn in it. A further page of them draws nothing else of the page anew. */
export const StoreItemSearch = ({
  artistId,
  sort,
  children,
}: {
  artistId: string
  sort: StoreSort
  children: ReactNode
}) => <Search value={useStoreSearch(artistId, { indexName: storeSorts[sort] })}>{children}</Search>

export function FoundItems() {
  const search = use(Search)
  return search && <StoreItemGrid search={search} />
}

const loadItemPage = () => import('../ArtistStoreItemDetail/StoreItemStandIn')

export function ItemPageRehearsal() {
  const { artistId, items } = use(Search) ?? {}
  const itemId = items?.[0]?.id
  if (!artistId || !itemId) return null
  return (
    <Rehearsal
      path={generatePath(routes.ArtistStoreItemDetail, { artistId, itemId })}
      of={loadItemPage}
      props={{}}
    />
  )
}
