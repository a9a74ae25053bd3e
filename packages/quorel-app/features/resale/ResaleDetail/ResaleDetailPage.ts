import { page } from '#/components/page'
import { ResaleDetailTemplate } from './ResaleDetailTemplate'
import { useResaleDetail } from './useResaleDetail'

export default page(useResaleDetail, ResaleDetailTemplate)
