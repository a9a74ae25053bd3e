import { StepButtons } from '#/components/layout/StepButtons'
import type { ViewProps } from '#/components/page'
import { Fact, Facts } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { ResaleBill } from '../amounts'
import { proceedsBill } from '../bills'
import { Block, Bullets, Text } from '../notes'
import { Heading, ResalePage } from '../ResalePage'
import { isSeatTicket, ticketNameOf } from '../ticketBlocks'
import type { useResaleCreateConfirmation } from './useResaleCreateConfirmation'

const namespace = 'resaleCreateConfirmation'

export function ResaleCreateConfirmationTemplate({
  state,
  onSubmit,
  onBack,
}: ViewProps<typeof useResaleCreateConfirmation>) {
  const { t } = useTranslator(namespace)
  const numbers = state.serials.map(
    ({ serial, formattedSerialNumber }) => serial?.formattedAssignedNumber || formattedSerialNumber,
  )
  return (
    <ResalePage title={t('title')} defaultBackPage={state.backPath} help="resaleExhibit" of={state.item}>
      {(item) => (
        <>
          <Heading>{t('resaleInfo')}</Heading>
          <Block title={t('exhibitionContent')}>
            <Facts>
              <Fact label={t('ticketName')}>{ticketNameOf(item)}</Fact>
              <Fact label={t(isSeatTicket(item) ? 'seatSerialNumberList' : 'serialNumberList')}>
                <Bullets lines={numbers} />
              </Fact>
            </Facts>
          </Block>
          <Block title={t('ticketPayment')}>
            <Text>{t('ticketPaymentDesc')}</Text>
            <ResaleBill
              namespace={namespace}
              bill={proceedsBill({ item, itemCount: numbers.length })}
              feeSign="-¥"
            />
          </Block>
          <StepButtons
            main={{
              children: t('submit'),
              disabled: !numbers.length,
              loading: state.submitting,
              onClick: onSubmit,
            }}
            second={{ children: t('back'), onClick: onBack }}
          />
        </>
      )}
    </ResalePage>
  )
}
