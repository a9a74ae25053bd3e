import { page } from '#/components/page'
import { ArtistPostVideosTemplate } from './ArtistPostVideosTemplate'
import { useArtistPostVideos } from './useArtistPostVideos'

export default page(useArtistPostVideos, ArtistPostVideosTemplate)
