import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { StorageImage } from '#/components/media/StorageImage'
import { WebOnlyMembershipNotice } from '#/components/memberships/WebOnlyMembershipNotice'
import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { routes } from '#/shell/navigation/routes'
import type { useConsoleMembershipExplain } from './useConsoleMembershipExplain'

const features = ['postLimit', 'saleLimit', 'communityPost', 'membershipManagement'] as const

export function ConsoleMembershipExplainTemplate({
  state: { app },
}: ViewProps<typeof useConsoleMembershipExplain>) {
  const { t } = useTranslator('consoleMembershipExplain')
  return (
    <ConsolePage back={routes.ConsoleDashboard} title={t('title')} margin>
      <Stack sx={{ gap: 6, py: 7, whiteSpace: 'pre-line' }}>
        <Typography variant="h1" sx={{ '@media (max-width: 359px)': { fontSize: 27 } }}>
          {t('monthlyMembership')}
        </Typography>
        <Typography variant="body2" color="textSecondary">
          {t('content')}
        </Typography>
        <Stack sx={{ gap: 3, mt: 2 }}>
          <Typography variant="h3" component="h2">
            {t('membership')}
          </Typography>
          <Divider />
          <Typography variant="body2" color="textSecondary">
            {t('functions')}
          </Typography>
        </Stack>
        <MembershipExplainFeatures />
        {app ? (
          <WebOnlyMembershipNotice
            title={t('cannotOpen')}
            hint={t('searchBrowser')}
            host={app}
            iconAt="endIcon"
          />
        ) : (
          <Button
            size="main"
            href={routes.ConsoleMembershipCreate}
            disabled={!runtimeConfig.modules.membership}
          >
            {t('openMembership')}
          </Button>
        )}
      </Stack>
    </ConsolePage>
  )
}

function MembershipExplainFeatures() {
  const { t } = useTranslator('consoleMembershipExplain')
  return features.map((feature, index) => (
    <Stack key={feature} direction="row" sx={{ alignItems: 'center', gap: 4 }}>
      <StorageImage
        target="common"
        src={`images/console/membershipExplain_${index + 1}.png`}
        alt=""
        style={{ flex: 'none', width: 120, height: 120, borderRadius: '50%', objectFit: 'cover' }}
      />
      <div>
        <Typography variant="h5" component="h3" sx={{ mb: 2 }}>
          {t(feature)}
        </Typography>
        <Typography variant="body2" color="textSecondary">
          {t(`${feature}Detail`)}
        </Typography>
      </div>
    </Stack>
  ))
}
