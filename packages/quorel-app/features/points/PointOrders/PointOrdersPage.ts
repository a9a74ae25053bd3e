import { page } from '#/components/page'
import { PointOrdersTemplate } from './PointOrdersTemplate'
import { usePointOrders } from './usePointOrders'

export default page(usePointOrders, PointOrdersTemplate)
