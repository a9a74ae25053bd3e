import { page, perRecord } from '#/components/page'
import { ThreadDetailTemplate } from './ThreadDetailTemplate'
import { useThreadDetail } from './useThreadDetail'

export default perRecord(page(useThreadDetail, ThreadDetailTemplate))
