import { page } from '#/components/page'
import { ArtistStoreItemDetailTemplate } from './ArtistStoreItemDetailTemplate'
import { useArtistStoreItemDetail } from './useArtistStoreItemDetail'

export default page(useArtistStoreItemDetail, ArtistStoreItemDetailTemplate)
