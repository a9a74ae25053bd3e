import { page } from '#/components/page'
import { MissionDetailTemplate } from './MissionDetailTemplate'
import { useMissionDetail } from './useMissionDetail'

export default page(useMissionDetail, MissionDetailTemplate)
