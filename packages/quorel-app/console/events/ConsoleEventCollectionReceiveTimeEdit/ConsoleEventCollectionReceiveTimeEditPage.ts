import { page } from '#/components/page'
import { ConsoleEventCollectionReceiveTimeEditTemplate } from './ConsoleEventCollectionReceiveTimeEditTemplate'
import { useConsoleEventCollectionReceiveTimeEdit } from './useConsoleEventCollectionReceiveTimeEdit'

export default page(useConsoleEventCollectionReceiveTimeEdit, ConsoleEventCollectionReceiveTimeEditTemplate)
