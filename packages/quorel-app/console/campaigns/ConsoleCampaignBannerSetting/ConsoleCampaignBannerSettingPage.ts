import { page } from '#/components/page'
import { ConsoleCampaignBannerSettingTemplate } from './ConsoleCampaignBannerSettingTemplate'
import { useConsoleCampaignBannerSetting } from './useConsoleCampaignBannerSetting'

export default page(useConsoleCampaignBannerSetting, ConsoleCampaignBannerSettingTemplate)
