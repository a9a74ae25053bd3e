import { page } from '#/components/page'
import { ArtistCollectionsTemplate } from './ArtistCollectionsTemplate'
import { artistCollectionsQuery } from './artistCollectionsQuery'
import { useArtistCollections } from './useArtistCollections'

export default page(useArtistCollections, ArtistCollectionsTemplate, artistCollectionsQuery)
