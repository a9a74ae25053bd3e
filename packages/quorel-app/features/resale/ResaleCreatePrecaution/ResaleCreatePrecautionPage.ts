import { page } from '#/components/page'
import { ResaleCreatePrecautionTemplate } from './ResaleCreatePrecautionTemplate'
import { useResaleCreatePrecaution } from './useResaleCreatePrecaution'

export default page(useResaleCreatePrecaution, ResaleCreatePrecautionTemplate)
