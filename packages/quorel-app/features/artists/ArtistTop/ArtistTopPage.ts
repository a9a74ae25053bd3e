import { page } from '#/components/page'
import { ArtistTopTemplate } from './ArtistTopTemplate'
import { artistTopQuery } from './artistTopQuery'
import { useArtistTop } from './useArtistTop'

export default page(useArtistTop, ArtistTopTemplate, artistTopQuery)
