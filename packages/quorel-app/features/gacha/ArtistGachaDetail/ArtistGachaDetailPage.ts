import { page } from '#/components/page'
import { ArtistGachaDetailTemplate } from './ArtistGachaDetailTemplate'
import { useArtistGachaDetail } from './useArtistGachaDetail'

export default page(useArtistGachaDetail, ArtistGachaDetailTemplate)
