import { page } from '#/components/page'
import { ArtistEventsTemplate } from './ArtistEventsTemplate'
import { useArtistEvents } from './useArtistEvents'

export default page(useArtistEvents, ArtistEventsTemplate)
