import { page } from '#/components/page'
import { ArtistStoreTemplate } from './ArtistStoreTemplate'
import { useArtistStore } from './useArtistStore'

export default page(useArtistStore, ArtistStoreTemplate)
