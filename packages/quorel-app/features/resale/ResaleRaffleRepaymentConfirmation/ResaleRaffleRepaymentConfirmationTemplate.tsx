import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { DialogButton, Icons, InformationModal } from 'quorel-ui'
import { StepButtons } from '#/components/layout/StepButtons'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { ResaleBill } from '../amounts'
import { paymentBill } from '../bills'
import { CardBlock } from '../CardBlock'
import { Block, Text } from '../notes'
import { Heading, ResalePage } from '../ResalePage'
import { ApplicationBlock } from '../ticketBlocks'
import type { useResaleRaffleRepaymentConfirmation } from './useResaleRaffleRepaymentConfirmation'

const namespace = 'resaleRaffleRepaymentConfirmation'

export function ResaleRaffleRepaymentConfirmationTemplate({
  state,
  onPurchase,
  onCloseError,
  onBack,
}: ViewProps<typeof useResaleRaffleRepaymentConfirmation>) {
  const { t } = useTranslator(namespace)
  const pay = {
    children: t('submit'),
    disabled: !state.canPay,
    loading: state.submitting,
    onClick: onPurchase,
  }
  return (
    <ResalePage title={t('title')} help="resalePayment" of={state.entry}>
      {(entry) => (
        <>
          <Box sx={{ mb: 7 }}>
            <StepButtons main={pay} />
          </Box>
          <Heading>{t('resaleInfo')}</Heading>
          <ApplicationBlock namespace={namespace} item={entry.item} itemCount={entry.itemCount} />
          <CardBlock namespace={namespace} card={state.card} offersRegistration />
          <Block title={t('totalRafflePayment')}>
            <ResaleBill namespace={namespace} bill={paymentBill(entry)} />
          </Block>
          <StepButtons main={pay} second={{ children: t('back'), onClick: onBack }} />
          <CardErrorModal open={state.openError} onClose={onCloseError} />
        </>
      )}
    </ResalePage>
  )
}

function CardErrorModal(modal: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator(namespace)
  return (
    <InformationModal
      {...modal}
      title={
        <Stack sx={{ alignItems: 'center', gap: 3, mb: 3 }}>
          <Icons.Error sx={{ fontSize: 48, color: 'error.main' }} />
          <Text variant="h5" component="h2">
            {t('errorTitle')}
          </Text>
        </Stack>
      }
      content={t('errorDesc')}
      buttons={<DialogButton href={routes.PaymentDetail}>{t('changeRafflePaymentMethod')}</DialogButton>}
      cancelText={t('close')}
    />
  )
}
