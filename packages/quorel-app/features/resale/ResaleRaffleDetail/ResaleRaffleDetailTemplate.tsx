import { ownedItemPath } from '#/components/items/itemPaths'
import { StepButtons } from '#/components/layout/StepButtons'
import { PaymentDeadline } from '#/components/orders/PaymentDeadline'
import type { ViewProps } from '#/components/page'
import { ValueRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { ResaleBill } from '../amounts'
import { paymentBill } from '../bills'
import { Block } from '../notes'
import { ResalePage } from '../ResalePage'
import { DealBlocks, StatusHeader } from '../statusBlocks'
import { entryStateOf } from '../statuses'
import type { useResaleRaffleDetail } from './useResaleRaffleDetail'

const namespace = 'resaleRaffleDetail'

export function ResaleRaffleDetailTemplate({
  state,
  onCancel,
  onPay,
}: ViewProps<typeof useResaleRaffleDetail>) {
  const { t } = useTranslator(namespace)
  const { action, hasPayment, isPurchase } = entryStateOf(state.entry.data?.status)
  const buttons = {
    cancel: { children: t('cancelListing'), variant: 'outlined', onClick: onCancel },
    pay: { children: t('repayment'), onClick: onPay },
  } as const
  return (
    <ResalePage
      title={t(isPurchase ? 'purchasedTitle' : 'title')}
      bar={state.entry.status === 'loading' ? 'loading' : action && buttons[action]}
      of={state.entry}
    >
      {(entry) => (
        <>
          <StatusHeader namespace={namespace} deal={entry} isWarning={action === 'pay'}>
            {action === 'pay' && (
              <>
                <PaymentDeadline>
                  {t('repaymentExpirationDate', {
                    date: entry.resaleItems?.[0]?.formattedPaymentExpiredAt ?? '',
                  })}
                </PaymentDeadline>
                <StepButtons main={buttons.pay} />
              </>
            )}
          </StatusHeader>
          <DealBlocks namespace={namespace} deal={entry}>
            <ValueRow label={t('appliedAt')}>{entry.formattedCreatedAt}</ValueRow>
          </DealBlocks>
          {hasPayment && (
            <Block title={t('paymentResalePrice')}>
              <ResaleBill namespace={namespace} bill={paymentBill(entry)} />
            </Block>
          )}
          {isPurchase && (
            <StepButtons
              main={{
                children: t('ticketDetail'),
                href: ownedItemPath({ id: entry.item?.id, sku: { id: entry.skuId } }),
              }}
            />
          )}
        </>
      )}
    </ResalePage>
  )
}
