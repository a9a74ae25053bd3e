import { steadyPage } from '#/components/steadyPage'
import { ArtistTopTemplate } from './ArtistTopTemplate'
import { artistTopQuery } from './artistTopQuery'
import { useArtistTop } from './useArtistTop'

export default steadyPage(useArtistTop, ArtistTopTemplate, artistTopQuery)
