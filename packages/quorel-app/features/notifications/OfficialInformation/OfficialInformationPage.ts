import { page } from '#/components/page'
import { OfficialInformationTemplate } from './OfficialInformationTemplate'
import { useOfficialInformation } from './useOfficialInformation'

export default page(useOfficialInformation, OfficialInformationTemplate)
