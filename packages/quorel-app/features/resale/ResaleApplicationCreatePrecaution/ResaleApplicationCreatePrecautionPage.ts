import { page } from '#/components/page'
import { ResaleApplicationCreatePrecautionTemplate } from './ResaleApplicationCreatePrecautionTemplate'
import { useResaleApplicationCreatePrecaution } from './useResaleApplicationCreatePrecaution'

export default page(useResaleApplicationCreatePrecaution, ResaleApplicationCreatePrecautionTemplate)
