import { page } from '#/components/page'
import { ConsoleCampaignsTemplate } from './ConsoleCampaignsTemplate'
import { useConsoleCampaigns } from './useConsoleCampaigns'

export default page(useConsoleCampaigns, ConsoleCampaignsTemplate)
