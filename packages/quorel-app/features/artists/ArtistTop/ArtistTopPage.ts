import { page } from '#/components/page'
import { ArtistTopTemplate } from './ArtistTopTemplate'
import { useArtistTop } from './useArtistTop'

export default page(useArtistTop, ArtistTopTemplate)
