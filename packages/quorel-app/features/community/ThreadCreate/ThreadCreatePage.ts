import { page } from '#/components/page'
import { ThreadCreateTemplate } from './ThreadCreateTemplate'
import { useThreadCreate } from './useThreadCreate'

export default page(useThreadCreate, ThreadCreateTemplate)
