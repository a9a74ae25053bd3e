import { page } from '#/components/page'
import { MissionAccomplishedTemplate } from './MissionAccomplishedTemplate'
import { useMissionAccomplished } from './useMissionAccomplished'

export default page(useMissionAccomplished, MissionAccomplishedTemplate)
