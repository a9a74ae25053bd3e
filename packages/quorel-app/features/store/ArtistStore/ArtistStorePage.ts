import { page } from '#/components/page'
import { ArtistStoreTemplate } from './ArtistStoreTemplate'
import { artistStoreQuery, useArtistStore } from './useArtistStore'

export default page(useArtistStore, ArtistStoreTemplate, artistStoreQuery)
