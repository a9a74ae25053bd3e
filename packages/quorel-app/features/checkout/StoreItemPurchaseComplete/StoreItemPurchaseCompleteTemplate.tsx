import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, SkeletonText } from 'quorel-ui'
import { BackTo } from '#/components/layout/BackTo'
import { buttonWidth } from '#/components/layout/styleMixins'
import { PaymentDeadline } from '#/components/orders/PaymentDeadline'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { CheckoutPage } from '../CheckoutPage'
import type { useStoreItemPurchaseComplete } from './useStoreItemPurchaseComplete'

const placeholder = (
  <Box sx={{ width: buttonWidth, mx: 'auto', py: 9 }}>
    <SkeletonText numberOfLine={3} />
  </Box>
)

export function StoreItemPurchaseCompleteTemplate({
  state: { page },
  onContinue,
}: ViewProps<typeof useStoreItemPurchaseComplete>) {
  const { t } = useTranslator('storeItemPurchaseComplete')
  const isKonbini = !!page.data?.isKonbini
  const title = page.data && t(isKonbini ? 'titleKonbini' : 'title')
  return (
    <CheckoutPage header={{ title, left: <BackTo href={routes.Top} /> }}>
      <PageState of={page} placeholder={placeholder}>
        {(order) => (
          <PurchaseCompleteMessage
            isKonbini={isKonbini}
            deadline={order.pendingPurchaseItem?.formattedExpiredAt}
          />
        )}
      </PageState>
      {(page.data || page.error) && (
        <Stack sx={{ width: buttonWidth, mx: 'auto', gap: 3 }}>
          <Button size="large" onClick={onContinue}>
            {t(isKonbini ? 'paymentProcedure' : 'checkOwnedTicket')}
          </Button>
          <Button variant="text" href={routes.Top}>
            {t('topPage')}
          </Button>
        </Stack>
      )}
    </CheckoutPage>
  )
}

function PurchaseCompleteMessage({ isKonbini, deadline }: { isKonbini: boolean; deadline?: string | null }) {
  const { t } = useTranslator('storeItemPurchaseComplete')
  return (
    <Stack sx={{ gap: 4, py: 9, textAlign: 'center' }}>
      <Typography variant="h3" component="h2">
        {t(isKonbini ? 'completeMessageKonbini' : 'completeMessage')}
      </Typography>
      <Typography variant="body2" align={isKonbini ? 'left' : 'center'}>
        {t(isKonbini ? 'completeDescMessageKonbini' : 'completeDescMessage')}
      </Typography>
      {isKonbini && deadline && <PaymentDeadline>{t('paymentDeadline', { date: deadline })}</PaymentDeadline>}
    </Stack>
  )
}
