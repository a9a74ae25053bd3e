import { page } from '#/components/page'
import { ProfileInputArtistTemplate } from './ProfileInputArtistTemplate'
import { useProfileInputArtist } from './useProfileInputArtist'

export default page(useProfileInputArtist, ProfileInputArtistTemplate)
