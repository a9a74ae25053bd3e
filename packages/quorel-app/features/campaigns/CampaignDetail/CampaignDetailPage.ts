import { page } from '#/components/page'
import { CampaignDetailTemplate } from './CampaignDetailTemplate'
import { useCampaignDetail } from './useCampaignDetail'

export default page(useCampaignDetail, CampaignDetailTemplate)
