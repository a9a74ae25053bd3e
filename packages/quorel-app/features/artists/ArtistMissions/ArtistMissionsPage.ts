import { page } from '#/components/page'
import { ArtistMissionsTemplate } from './ArtistMissionsTemplate'
import { useArtistMissions } from './useArtistMissions'

export default page(useArtistMissions, ArtistMissionsTemplate)
