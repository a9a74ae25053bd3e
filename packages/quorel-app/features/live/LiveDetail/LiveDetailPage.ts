import { page } from '#/components/page'
import { LiveDetailTemplate } from './LiveDetailTemplate'
import { useLiveDetail } from './useLiveDetail'

export default page(useLiveDetail, LiveDetailTemplate)
