import { page } from '#/components/page'
import { ResaleCreateTemplate } from './ResaleCreateTemplate'
import { useResaleCreate } from './useResaleCreate'

export default page(useResaleCreate, ResaleCreateTemplate)
