import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { PaymentMethod } from '#/api/enumerations/payments'
import type { ViewProps } from '#/components/page'
import { CenteredLoading } from '#/components/states/CenteredLoading'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { linkTo } from '#/shell/navigation/openLink'
import { generatePath, routes } from '#/shell/navigation/routes'
import { MembershipPage } from '../MembershipPage'
import type { useArtistMembershipCompletion } from './useArtistMembershipCompletion'

type Props = ViewProps<typeof useArtistMembershipCompletion>

export function ArtistMembershipCompletionTemplate({ state }: Props) {
  const { t } = useTranslator('artistMembershipCompletion')
  const { artistId, paymentMethod, loading, error, formattedExpiredAt } = state
  return (
    <MembershipPage
      artistId={artistId}
      margin
      header={{ title: t(`${paymentMethod}Title`), back: true, type: 'modal' }}
    >
      <FailureLine error={error} />
      {loading ? (
        <CenteredLoading />
      ) : (
        <Stack sx={{ gap: 4, py: 9 }}>
          <Typography variant="h4" component="h2" align="center" sx={{ wordBreak: 'auto-phrase' }}>
            {t(`${paymentMethod}SuccessTitle`)}
          </Typography>
          <Typography variant="body2">{t(`${paymentMethod}SuccessDesc`)}</Typography>
          {formattedExpiredAt && (
            <Typography
              variant="h5"
              component="p"
              color="error"
              align="center"
              sx={{ p: 3, border: 1, borderRadius: '4px' }}
            >
              {t('paymentDeadline', { date: formattedExpiredAt })}
            </Typography>
          )}
          <WaysOn state={state} />
        </Stack>
      )}
    </MembershipPage>
  )
}

function WaysOn({ state: { artistId, paymentMethod, voucherUrl } }: Props) {
  const { t } = useTranslator('artistMembershipCompletion')
  return (
    <Stack sx={{ alignSelf: 'center', minWidth: 244, gap: 3, mt: 5 }}>
      {paymentMethod === PaymentMethod.CreditCard ? (
        <>
          <Button size="large" href={routes.MembershipManagement}>
            {t('viewMembershipManagement')}
          </Button>
          <Button variant="text" href={generatePath(routes.ArtistTop, { artistId })}>
            {t('viewTOP')}
          </Button>
        </>
      ) : (
        <>
          {voucherUrl && (
            <Button size="large" {...linkTo(voucherUrl)}>
              {t('proceedPaymentProcedure')}
            </Button>
          )}
          <Button variant="text" href={routes.PaymentStatuses}>
            {t('checkPaymentStatus')}
          </Button>
        </>
      )}
    </Stack>
  )
}
