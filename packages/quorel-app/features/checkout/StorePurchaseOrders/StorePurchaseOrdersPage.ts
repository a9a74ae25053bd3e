/*
 * Joins the hook that pages through store orders with their list template.
 */
import { page } from '#/components/page'
import { StorePurchaseOrdersTemplate } from './StorePurchaseOrdersTemplate'
import { useStorePurchaseOrders } from './useStorePurchaseOrders'

export default page(useStorePurchaseOrders, StorePurchaseOrdersTemplate)
