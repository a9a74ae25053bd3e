import { page } from '#/components/page'
import { ConsoleCampaignDetailTemplate } from './ConsoleCampaignDetailTemplate'
import { useConsoleCampaignDetail } from './useConsoleCampaignDetail'

export default page(useConsoleCampaignDetail, ConsoleCampaignDetailTemplate)
