import { page } from '#/components/page'
import { ArtistCollectionsTemplate } from './ArtistCollectionsTemplate'
import { useArtistCollections } from './useArtistCollections'

export default page(useArtistCollections, ArtistCollectionsTemplate)
