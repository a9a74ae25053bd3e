import { page } from '#/components/page'
import { ResaleApplicationCreateTemplate } from './ResaleApplicationCreateTemplate'
import { useResaleApplicationCreate } from './useResaleApplicationCreate'

export default page(useResaleApplicationCreate, ResaleApplicationCreateTemplate)
