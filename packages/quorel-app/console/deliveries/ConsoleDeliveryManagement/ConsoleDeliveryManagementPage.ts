/*
 * Joins the delivery list's state hook to its template as a page.
 */
import { page } from '#/components/page'
import { ConsoleDeliveryManagementTemplate } from './ConsoleDeliveryManagementTemplate'
import { useConsoleDeliveryManagement } from './useConsoleDeliveryManagement'

export default page(useConsoleDeliveryManagement, ConsoleDeliveryManagementTemplate)
