import { page } from '#/components/page'
import { ResaleApplicationDetailTemplate } from './ResaleApplicationDetailTemplate'
import { useResaleApplicationDetail } from './useResaleApplicationDetail'

export default page(useResaleApplicationDetail, ResaleApplicationDetailTemplate)
