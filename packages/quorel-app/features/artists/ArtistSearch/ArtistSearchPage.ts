import { page } from '#/components/page'
import { ArtistSearchTemplate } from './ArtistSearchTemplate'
import { useArtistSearch } from './useArtistSearch'

export default page(useArtistSearch, ArtistSearchTemplate)
