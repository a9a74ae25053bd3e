import { StepButtons } from '#/components/layout/StepButtons'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { ResaleBill } from '../amounts'
import { paymentBill } from '../bills'
import { CardBlock } from '../CardBlock'
import { Block, Note } from '../notes'
import { Heading, ResalePage } from '../ResalePage'
import { ApplicationBlock } from '../ticketBlocks'
import type { useResaleApplicationCreateConfirmation } from './useResaleApplicationCreateConfirmation'

const namespace = 'resaleApplicationCreateConfirmation'

export function ResaleApplicationCreateConfirmationTemplate({
  state,
  onSubmit,
  onBack,
}: ViewProps<typeof useResaleApplicationCreateConfirmation>) {
  const { t } = useTranslator(namespace)
  const { card, selectedCount: itemCount, submitting } = state
  return (
    <ResalePage title={t('title')} defaultBackPage={state.backPath} help="resaleApply" of={state.item}>
      {(item) => (
        <>
          <Heading>{t('resaleInfo')}</Heading>
          <ApplicationBlock {...{ namespace, item, itemCount }} />
          <CardBlock namespace={namespace} card={card} />
          <Block title={t('totalPayment')}>
            <ResaleBill namespace={namespace} bill={paymentBill({ item, itemCount })} />
            <Note>{t('resaleApplicationNote')}</Note>
          </Block>
          <StepButtons
            main={{
              children: t('submit'),
              disabled: !card || !itemCount,
              loading: submitting,
              onClick: onSubmit,
            }}
            second={{ children: t('back'), onClick: onBack }}
          />
        </>
      )}
    </ResalePage>
  )
}
