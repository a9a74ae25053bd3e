import { page, perRecord } from '#/components/page'
import { ArtistStoreItemDetailTemplate } from './ArtistStoreItemDetailTemplate'
import { useArtistStoreItemDetail } from './useArtistStoreItemDetail'

export default perRecord(page(useArtistStoreItemDetail, ArtistStoreItemDetailTemplate))
