import { page } from '#/components/page'
import { ArtistThreadsTemplate } from './ArtistThreadsTemplate'
import { useArtistThreads } from './useArtistThreads'

export default page(useArtistThreads, ArtistThreadsTemplate)
