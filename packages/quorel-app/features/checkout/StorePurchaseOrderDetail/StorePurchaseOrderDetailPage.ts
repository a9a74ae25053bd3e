/*
 * Joins the hook that loads one store order with its template.
 */
import { page } from '#/components/page'
import { StorePurchaseOrderDetailTemplate } from './StorePurchaseOrderDetailTemplate'
import { useStorePurchaseOrderDetail } from './useStorePurchaseOrderDetail'

export default page(useStorePurchaseOrderDetail, StorePurchaseOrderDetailTemplate)
