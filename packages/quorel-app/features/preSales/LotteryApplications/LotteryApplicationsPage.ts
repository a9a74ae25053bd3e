import { page } from '#/components/page'
import { LotteryApplicationsTemplate } from './LotteryApplicationsTemplate'
import { useLotteryApplications } from './useLotteryApplications'

export default page(useLotteryApplications, LotteryApplicationsTemplate)
