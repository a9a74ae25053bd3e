import { page } from '#/components/page'
import { ItemOrdersTemplate } from './ItemOrdersTemplate'
import { useItemOrders } from './useItemOrders'

export default page(useItemOrders, ItemOrdersTemplate)
