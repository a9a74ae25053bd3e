import { page } from '#/components/page'
import { ThreadDetailTemplate } from './ThreadDetailTemplate'
import { useThreadDetail } from './useThreadDetail'

export default page(useThreadDetail, ThreadDetailTemplate)
