import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Fade, GachaTicketThumbnail } from 'quorel-ui'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { CodeCompletion, Stage } from '../CodeCompletion'
import { CheckBar, RedemptionFrame } from '../RedemptionFrame'
import type { useQRcodeGetGachaTicket } from './useQRcodeGetGachaTicket'

export function QRcodeGetGachaTicketTemplate({
  state,
  ...actions
}: ViewProps<typeof useQRcodeGetGachaTicket>) {
  const { t } = useTranslator('qrCodeGetGachaTicket')
  const { gachaTicket, completed } = state
  const bar = (
    <CheckBar
      state={state}
      {...actions}
      labels={{
        signUp: t('onCheckTextNotLogin'),
        claim: t('onCheckTextDefault'),
        claimed: t('onCheckTextAcquired'),
      }}
      question={{ title: t('titleConfirm'), okText: t('okTextConfirm'), cancelText: t('cancelTextConfirm') }}
    />
  )
  const placeholder = (
    <Stage>
      <Skeleton variant="rounded" width={120} height={196} />
    </Stage>
  )
  return (
    <RedemptionFrame title={completed ? t('title') : ''} bar={bar}>
      <PageState of={state.answer} placeholder={placeholder}>
        {gachaTicket && (
          <Fade in>
            <Stage>
              <GachaTicketRewardCard gachaTicket={gachaTicket} />
              <Typography variant="body2">{t('gachaTicketDescription')}</Typography>
            </Stage>
          </Fade>
        )}
      </PageState>
      <CodeCompletion open={completed} title={t('completionTitle')} topText={t('goToTop')}>
        <Stage>
          <Fade in>{gachaTicket && <GachaTicketRewardCard gachaTicket={gachaTicket} />}</Fade>
        </Stage>
      </CodeCompletion>
    </RedemptionFrame>
  )
}

type GachaTicket = NonNullable<ViewProps<typeof useQRcodeGetGachaTicket>['state']['gachaTicket']>

const GachaTicketRewardCard = ({ gachaTicket }: { gachaTicket: GachaTicket }) => (
  <Stack spacing={2} sx={{ alignItems: 'center' }}>
    <Box sx={{ width: 120, height: 120 }}>
      <GachaTicketThumbnail src={gachaTicket.thumbnails?.reward?.uri} />
    </Box>
    <Typography variant="h5" component="p" sx={{ px: 4, py: 1, borderRadius: 4, bgcolor: 'grey.100' }}>
      {`x${gachaTicket.serial?.issueCount ?? 0}`}
    </Typography>
  </Stack>
)
