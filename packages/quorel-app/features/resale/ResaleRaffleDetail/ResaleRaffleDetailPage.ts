import { page } from '#/components/page'
import { ResaleRaffleDetailTemplate } from './ResaleRaffleDetailTemplate'
import { useResaleRaffleDetail } from './useResaleRaffleDetail'

export default page(useResaleRaffleDetail, ResaleRaffleDetailTemplate)
