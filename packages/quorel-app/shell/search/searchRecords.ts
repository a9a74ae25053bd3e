import { runtimeConfig } from '#/shell/config/runtimeConfig'

const prefixes: Partial<Record<string, string>> = { development: 'dev_', staging: 'stg_' }

export const indexNamesOf = (environment: string) => {
  const prefix = prefixes[environment] ?? 'prod_'
  return {
    /** Most followers first. */
    organizationArtists: `${prefix}organization_artists_replica_followerCount_desc`,
    items: `${prefix}items`,
    itemsPriceAsc: `${prefix}items_replica_price_asc`,
    itemsPriceDesc: `${prefix}items_replica_price_desc`,
  }
}

export const searchIndexNames = indexNamesOf(runtimeConfig.environment)

const organizationId = `organizationId:${runtimeConfig.organizationId}`

/** An id out of a path could rewrite the filter that it stands in. */
const isPlainId = (id: string) => /^[\w-]+$/.test(id)

export const searchFilters = {
  organizationId,
  topDisplayArtists: (artistIds?: readonly string[] | null) =>
    artistIds?.length
      ? `${organizationId} AND ${artistIds.map((id) => `objectID:${id}`).join(' OR ')}`
      : organizationId,
  /** What an artist has on sale at a time. Null, which finds nothing, when an id can't be one. */
  itemStoreArtist(artistId: string, time: number, hiddenItemId?: string, isCollectionSales?: boolean) {
    if (!isPlainId(artistId) || (hiddenItemId && !isPlainId(hiddenItemId))) return null
    return [
      `issuedByArtistId:${artistId}`,
      'isPublished:true',
      'salesStatus:active',
      'review.status:accepted',
      `publishedAtTimestamp <= ${time}`,
      hiddenItemId && `NOT objectID:${hiddenItemId}`,
      !isCollectionSales && 'NOT isCollectionSales:true',
    ]
      .filter(Boolean)
      .join(' AND ')
  },
}
