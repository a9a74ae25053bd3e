import { page } from '#/components/page'
import { ItemInformationTemplate } from './ItemInformationTemplate'
import { useItemInformation } from './useItemInformation'

export default page(useItemInformation, ItemInformationTemplate)
