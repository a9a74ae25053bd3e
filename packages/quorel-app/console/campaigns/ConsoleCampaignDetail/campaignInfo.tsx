import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Fade, Icons, SkeletonText } from 'quorel-ui'
import type { ConsoleCampaignDetailFragment } from '#/api/fragments/campaigns-and-rankings.generated'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'

export function CampaignInfoSection({ campaign }: { campaign: ConsoleCampaignDetailFragment }) {
  const { t } = useTranslator('consoleCampaignDetail')
  const facts = [
    [t('contestOverview'), campaign.description],
    [t('dateTime'), [campaign.formattedStartedAt, campaign.formattedEndedAt].join(' 〜 ')],
    [t('entryConditions'), campaign.entryCondition?.description],
  ]
  return (
    <Stack sx={{ gap: 5 }}>
      <Typography variant="h3" component="h2">
        {campaign.title}
      </Typography>
      {facts.map(([heading, text]) => (
        <div key={heading}>
          <Typography variant="h5" component="h3">
            {heading}
          </Typography>
          <Typography variant="body2" sx={{ mt: 1, whiteSpace: 'pre-line' }}>
            {text}
          </Typography>
        </div>
      ))}
    </Stack>
  )
}

export const CampaignInfoSkeleton = () => (
  <>
    <SkeletonText variant="h3" width="70%" />
    <SkeletonText variant="medium" numberOfLine={7} />
    <Eyecatch />
  </>
)

const eyecatchSize = { width: 220, height: 165, borderRadius: 2 }

export function Eyecatch({ src }: { src?: string }) {
  const { t } = useTranslator('consoleCampaignDetail')
  return (
    <Stack component="figure" sx={{ alignItems: 'center', gap: 2, m: 0 }}>
      {src ? (
        <Fade in>
          <Box sx={eyecatchSize}>
            <CoverPicture src={src} />
          </Box>
        </Fade>
      ) : (
        <Skeleton variant="rectangular" sx={eyecatchSize} />
      )}
      <Typography component="figcaption" variant="caption" color="textSecondary">
        {t('eyeCatchingImage')}
      </Typography>
    </Stack>
  )
}

export function ProfileImageRequiredNotice() {
  const { t } = useTranslator('consoleCampaignDetail')
  return (
    <Stack sx={{ alignItems: 'center', gap: 4, pb: 8 }}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 1, color: 'error.text' }}>
        <Icons.Error sx={{ color: 'error.text' }} />
        <Typography variant="body2" color="inherit">
          {t('noProfileImageDescription')}
        </Typography>
      </Stack>
      <Button size="large" href={routes.ConsoleMyProfileEdit}>
        {t('profileImageRegister')}
      </Button>
    </Stack>
  )
}
