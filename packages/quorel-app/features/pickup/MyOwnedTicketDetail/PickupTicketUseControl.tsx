import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { PickupUserFragment } from '#/api/fragments/events.generated'
import { SlideToConfirmButton } from '#/components/tickets/SlideToConfirmButton'
import { useTranslator } from '#/i18n/useTranslator'
import { PickupExpiredBanner } from './PickupExpiredBanner'

interface PickupTicketUseControlProps {
  ticket: PickupUserFragment
  /** What is shown may be older than a hand-over. */
  loading: boolean
  isAsking: boolean
  onUseTicket: () => unknown
}

export function PickupTicketUseControl({
  ticket,
  loading,
  isAsking,
  onUseTicket,
}: PickupTicketUseControlProps) {
  const { t } = useTranslator('myOwnedTicketDetail')
  const { isCompleted, isExpired, formattedCompletedAt, cartTransactionOrders } = ticket
  return (
    <Stack sx={{ gap: 4, pt: 5, borderTop: '1px dashed', borderColor: 'grey.300' }}>
      {isCompleted ? (
        <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'center', gap: 2 }}>
          <Icons.Success sx={{ fontSize: 20, color: 'success.main' }} />
          <Typography variant="subtitle1" component="p">
            {t('dateOfUse')} {formattedCompletedAt}
          </Typography>
        </Stack>
      ) : (
        <Stack sx={{ gap: 1, wordBreak: 'auto-phrase' }}>
          <Typography variant="subtitle1" component="p">
            {t('chargeNote')}
          </Typography>
          <Typography variant="caption" color="textSecondary">
            {t('chargeDesc')}
          </Typography>
        </Stack>
      )}
      {isExpired && <PickupExpiredBanner outlined />}
      <SlideToConfirmButton
        fullWidth
        size="large"
        color={isExpired ? 'error' : 'primary'}
        textOn={t('charge')}
        textOff={t('used')}
        succeed={!!isCompleted}
        loading={loading && !isCompleted && !isAsking}
        disabled={!cartTransactionOrders?.length}
        openConfirm={isAsking}
        onClick={onUseTicket}
      />
    </Stack>
  )
}
