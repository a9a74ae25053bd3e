import { page } from '#/components/page'
import { ArtistGachaDetailTemplate } from './ArtistGachaDetailTemplate'
import { gachaDetailQuery, useArtistGachaDetail } from './useArtistGachaDetail'

export default page(useArtistGachaDetail, ArtistGachaDetailTemplate, gachaDetailQuery)
