import { page } from '#/components/page'
import { ArtistThreadsTemplate } from './ArtistThreadsTemplate'
import { artistThreadsQuery, useArtistThreads } from './useArtistThreads'

export default page(useArtistThreads, ArtistThreadsTemplate, artistThreadsQuery)
