import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { campaignBannerSettingSchema, slotIndexes } from './bannerForm'
import { CampaignBannerSlot } from './CampaignBannerSlot'
import type { useConsoleCampaignBannerSetting } from './useConsoleCampaignBannerSetting'

const placeholder = (
  <Repeated times={slotIndexes.length} spacing={4} sx={{ py: 5 }} aria-busy>
    <Skeleton variant="rectangular" height={124} />
  </Repeated>
)

export function ConsoleCampaignBannerSettingTemplate({
  state: { stored },
  onSubmit,
}: ViewProps<typeof useConsoleCampaignBannerSetting>) {
  const { t } = useTranslator('consoleCampaignBannerSetting')
  return (
    <ConsolePage back={routes.ConsoleDashboard} title={t('title')} margin>
      <Typography variant="body2" sx={{ pt: 5 }}>
        {t('campaignBannerSettingDesc')}
      </Typography>
      <ConsoleForm
        namespace="consoleCampaignBannerSetting"
        // No banner is needed, and a link only with its picture.
        marked={false}
        schema={campaignBannerSettingSchema}
        edit={{ of: stored, toValues: (banners) => banners }}
        placeholder={placeholder}
        onSave={onSubmit}
        success={t('registerBannerSuccess')}
        leave={() => {}}
      >
        <Stack sx={{ gap: 4 }}>
          {slotIndexes.map((index) => (
            <CampaignBannerSlot key={index} index={index} />
          ))}
        </Stack>
      </ConsoleForm>
    </ConsolePage>
  )
}
