import { page } from '#/components/page'
import { BankCreateTemplate } from './BankCreateTemplate'
import { useBankCreate } from './useBankCreate'

export default page(useBankCreate, BankCreateTemplate)
