import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import { BackTo } from '#/components/layout/BackTo'
import { StepButtons } from '#/components/layout/StepButtons'
import { PaymentDeadline } from '#/components/orders/PaymentDeadline'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { CheckoutPage } from '../CheckoutPage'
import type { useStoreItemPurchaseComplete } from './useStoreItemPurchaseComplete'

const placeholder = (
  <Box sx={{ width: 244, mx: 'auto', py: 9 }}>
    <SkeletonText numberOfLine={3} />
  </Box>
)

export function StoreItemPurchaseCompleteTemplate({
  state: { page, isUnpaid },
  onContinue,
}: ViewProps<typeof useStoreItemPurchaseComplete>) {
  const { t } = useTranslator('storeItemPurchaseComplete')
  const title = page.data && t(isUnpaid ? 'titleKonbini' : 'title')
  return (
    <CheckoutPage header={{ title, left: <BackTo href={routes.Top} /> }}>
      <PageState of={page} placeholder={placeholder}>
        {(order) => (
          <PurchaseCompleteMessage
            isUnpaid={isUnpaid}
            deadline={order.pendingPurchaseItem?.formattedExpiredAt}
          />
        )}
      </PageState>
      {(page.data || page.error) && (
        <StepButtons
          main={{ onClick: onContinue, children: t(isUnpaid ? 'paymentProcedure' : 'checkOwnedTicket') }}
          second={{ href: routes.Top, children: t('topPage') }}
        />
      )}
    </CheckoutPage>
  )
}

function PurchaseCompleteMessage({ isUnpaid, deadline }: { isUnpaid: boolean; deadline?: string | null }) {
  const { t } = useTranslator('storeItemPurchaseComplete')
  return (
    <Stack sx={{ gap: 4, py: 9, textAlign: 'center' }}>
      <Typography variant="h3" component="h2">
        {t(isUnpaid ? 'completeMessageKonbini' : 'completeMessage')}
      </Typography>
      <Typography variant="body2" align={isUnpaid ? 'left' : 'center'}>
        {t(isUnpaid ? 'completeDescMessageKonbini' : 'completeDescMessage')}
      </Typography>
      {isUnpaid && deadline && <PaymentDeadline>{t('paymentDeadline', { date: deadline })}</PaymentDeadline>}
    </Stack>
  )
}
