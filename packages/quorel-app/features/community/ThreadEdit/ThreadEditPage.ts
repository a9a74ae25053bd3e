import { page, perRecord } from '#/components/page'
import { ThreadEditTemplate } from './ThreadEditTemplate'
import { useThreadEdit } from './useThreadEdit'

export default perRecord(page(useThreadEdit, ThreadEditTemplate))
