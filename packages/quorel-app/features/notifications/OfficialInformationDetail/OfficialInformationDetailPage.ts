import { page } from '#/components/page'
import { OfficialInformationDetailTemplate } from './OfficialInformationDetailTemplate'
import { useOfficialInformationDetail } from './useOfficialInformationDetail'

export default page(useOfficialInformationDetail, OfficialInformationDetailTemplate)
