import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { Block, Bullets, Note, Text } from '../notes'
import { Precautions } from '../Precautions'
import { ResalePage } from '../ResalePage'
import type { useResaleCreatePrecaution } from './useResaleCreatePrecaution'

const namespace = 'resaleCreatePrecaution'

export function ResaleCreatePrecautionTemplate({
  state: { fees, backPath },
  onSubmit,
}: ViewProps<typeof useResaleCreatePrecaution>) {
  const { t } = useTranslator(namespace)
  return (
    <ResalePage title={t('title')} defaultBackPage={backPath} help="resaleExhibit" of={fees}>
      {({ resaleFee, percentage, transferFee }) => (
        <Precautions {...{ namespace, backPath, onSubmit }}>
          <Block title={t('listingFee')}>
            <Text>
              {t('listingFeeDesc', {
                listingFee: formatAmount(resaleFee(1)),
                feeRatePerTicket: percentage,
                bankTransferFeePerOrder: formatAmount(transferFee),
              })}
            </Text>
          </Block>
          <Block title={t('ticketPayment')}>
            <Text>{t('ticketPaymentDesc')}</Text>
            <Note>{t('ticketPaymentNote')}</Note>
          </Block>
          <Block title={t('listingCancel')}>
            <Bullets lines={[t('listingCancelDesc1'), t('listingCancelDesc2')]} />
          </Block>
          <Block title={t('note')}>
            <Bullets lines={([1, 2, 3, 4, 5, 6] as const).map((order) => t(`noteDesc${order}`))} />
          </Block>
        </Precautions>
      )}
    </ResalePage>
  )
}
