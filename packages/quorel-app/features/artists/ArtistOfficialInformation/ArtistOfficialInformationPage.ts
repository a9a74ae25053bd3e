import { page } from '#/components/page'
import { ArtistOfficialInformationTemplate } from './ArtistOfficialInformationTemplate'
import { useArtistOfficialInformation } from './useArtistOfficialInformation'

export default page(useArtistOfficialInformation, ArtistOfficialInformationTemplate)
