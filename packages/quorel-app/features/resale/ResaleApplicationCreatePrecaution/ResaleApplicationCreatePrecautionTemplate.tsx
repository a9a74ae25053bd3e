import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { Block, Bullets, Note, Text } from '../notes'
import { Precautions } from '../Precautions'
import { ResalePage } from '../ResalePage'
import type { useResaleApplicationCreatePrecaution } from './useResaleApplicationCreatePrecaution'

const namespace = 'resaleApplicationCreatePrecaution'

export function ResaleApplicationCreatePrecautionTemplate({
  state: { purchaseFee, backPath },
  onSubmit,
}: ViewProps<typeof useResaleApplicationCreatePrecaution>) {
  const { t } = useTranslator(namespace)
  return (
    <ResalePage title={t('title')} defaultBackPage={backPath} help="resaleApply" of={purchaseFee}>
      {(fee) => (
        <Precautions {...{ namespace, backPath, onSubmit }}>
          <Block title={t('purchaseFee')}>
            <Text>{t('purchaseFeeDesc', { purchaseFee: formatAmount(fee) })}</Text>
            <Note>{t('purchaseFeeNote')}</Note>
          </Block>
          <Block title={t('ticketPayment')}>
            <Text>{t('ticketPaymentDesc')}</Text>
            <Note>{t('ticketPaymentNote')}</Note>
            <Text variant="h5" component="p" color="error">
              {t('ticketPaymentNotice')}
            </Text>
          </Block>
          <Block title={t('cancelApplication')}>
            <Bullets lines={([1, 2, 3] as const).map((order) => t(`cancelApplicationDesc${order}`))} />
            <Note>{t('cancelApplicationNote')}</Note>
          </Block>
        </Precautions>
      )}
    </ResalePage>
  )
}
