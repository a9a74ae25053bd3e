import { page } from '#/components/page'
import { ThreadEditTemplate } from './ThreadEditTemplate'
import { useThreadEdit } from './useThreadEdit'

export default page(useThreadEdit, ThreadEditTemplate)
