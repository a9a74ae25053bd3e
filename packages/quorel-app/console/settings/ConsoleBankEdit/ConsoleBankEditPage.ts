import { page } from '#/components/page'
import { ConsoleBankEditTemplate } from './ConsoleBankEditTemplate'
import { useConsoleBankEdit } from './useConsoleBankEdit'

export default page(useConsoleBankEdit, ConsoleBankEditTemplate)
