import { page } from '#/components/page'
import { ArtistGachasTemplate } from './ArtistGachasTemplate'
import { useArtistGachas } from './useArtistGachas'

export default page(useArtistGachas, ArtistGachasTemplate)
