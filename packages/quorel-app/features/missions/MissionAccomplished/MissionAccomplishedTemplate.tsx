import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, EmphasizedNumber, Fade, GachaTicketThumbnail, ItemImageArea } from 'quorel-ui'
import type { MissionRewardConnectionFragment } from '#/api/fragments/missions.generated'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { accomplishedLinks } from '../missionRules'
import type { useMissionAccomplished } from './useMissionAccomplished'

export function MissionAccomplishedTemplate({ state }: ViewProps<typeof useMissionAccomplished>) {
  const { t } = useTranslator('missionAccomplished')
  const { data: mission, error } = state.mission
  if (error)
    return (
      <BaseLayout header={{ back: true }}>
        <FailureLine error={error} />
      </BaseLayout>
    )
  if (!mission?.isAccomplished) return null

  const links = accomplishedLinks(mission, state.isFromArtistMission)
  return (
    <ArtistThemeProvider artistId={mission.artistId ?? undefined}>
      <PageMeta />
      <BaseLayout margin>
        <Stack sx={{ minHeight: '90dvh', py: 8, gap: 8, alignItems: 'center', justifyContent: 'center' }}>
          <Stack spacing={2} sx={{ textAlign: 'center' }}>
            <Typography variant="h1">{t('completedMessage')}</Typography>
            <Typography variant="body1">
              {t(mission.reward?.gachaTicket ? 'getGachaTicket' : 'getItem')}
            </Typography>
          </Stack>
          <Fade in>
            <MissionRewardVisual reward={mission.reward} />
          </Fade>
          <Stack spacing={4}>
            <Button size="main" href={links.reward.href}>
              {t(links.reward.text)}
            </Button>
            <Button size="main" variant="outlined" href={links.back.href}>
              {t(links.back.text)}
            </Button>
          </Stack>
        </Stack>
      </BaseLayout>
    </ArtistThemeProvider>
  )
}

const centred = { display: 'grid', placeItems: 'center' }

function MissionRewardVisual({ reward }: Pick<MissionRewardConnectionFragment, 'reward'>) {
  const { t } = useTranslator('missionAccomplished')
  const tickets = reward?.gachaTicket
  if (!tickets) {
    const item = reward?.item?.item
    const isSquare = item?.thumbnailType === 'square' || item?.thumbnailType === 'square_template'
    return <ItemImageArea size={isSquare ? 'large-square' : 'large'} src={item?.thumbnail?.front?.smallUri} />
  }
  const picture = tickets.gachaTicket?.thumbnails?.reward?.smallUri
  return (
    <Box sx={centred}>
      <Box
        sx={{
          ...centred,
          gridTemplate: '108px / 108px',
          overflow: 'hidden',
          borderRadius: 2,
          bgcolor: 'grey.100',
        }}
      >
        {picture ? (
          <GachaTicketThumbnail src={picture} />
        ) : (
          <Typography variant="caption" sx={{ color: 'text.hint' }}>
            {t('gachaTicketImage')}
          </Typography>
        )}
      </Box>
      <EmphasizedNumber
        variant="body2"
        align="center"
        sx={{ width: 80, mt: '-10px', lineHeight: '20px', borderRadius: '10px', bgcolor: 'grey.200' }}
      >
        x{tickets.count}
      </EmphasizedNumber>
    </Box>
  )
}
