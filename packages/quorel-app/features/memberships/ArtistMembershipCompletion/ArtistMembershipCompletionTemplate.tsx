import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { PaymentMethod } from '#/api/enumerations/store'
import { StepButtons } from '#/components/layout/StepButtons'
import { PaymentDeadline } from '#/components/orders/PaymentDeadline'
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
        <>
          <Stack sx={{ gap: 4, py: 9 }}>
            <Typography variant="h4" component="h2" align="center" sx={{ wordBreak: 'auto-phrase' }}>
              {t(`${paymentMethod}SuccessTitle`)}
            </Typography>
            <Typography variant="body2">{t(`${paymentMethod}SuccessDesc`)}</Typography>
            {formattedExpiredAt && (
              <PaymentDeadline>{t('paymentDeadline', { date: formattedExpiredAt })}</PaymentDeadline>
            )}
          </Stack>
          <WaysOn state={state} />
        </>
      )}
    </MembershipPage>
  )
}

function WaysOn({ state: { artistId, paymentMethod, voucherUrl } }: Props) {
  const { t } = useTranslator('artistMembershipCompletion')
  return paymentMethod === PaymentMethod.CreditCard ? (
    <StepButtons
      main={{ children: t('viewMembershipManagement'), href: routes.MembershipManagement }}
      second={{ children: t('viewTOP'), href: generatePath(routes.ArtistTop, { artistId }) }}
    />
  ) : (
    <StepButtons
      main={!!voucherUrl && { children: t('proceedPaymentProcedure'), ...linkTo(voucherUrl) }}
      second={{ children: t('checkPaymentStatus'), href: routes.PaymentStatuses }}
    />
  )
}
