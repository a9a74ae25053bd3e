import Stack from '@mui/material/Stack'
import { Select } from 'quorel-ui'
import { StepButtons } from '#/components/layout/StepButtons'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { ResaleBill } from '../amounts'
import { paymentBill } from '../bills'
import { CardBlock } from '../CardBlock'
import { Block, Text } from '../notes'
import { Heading, ResalePage } from '../ResalePage'
import type { useResaleApplicationCreate } from './useResaleApplicationCreate'

const namespace = 'resaleApplicationCreate'

export function ResaleApplicationCreateTemplate({
  state,
  onChangeCount,
  onSubmit,
  onBack,
}: ViewProps<typeof useResaleApplicationCreate>) {
  const { t } = useTranslator(namespace)
  const { card, selectableItemCount, itemCount } = state
  const counts = Array.from({ length: selectableItemCount }, (_, index) => index + 1)
  return (
    <ResalePage title={t('title')} defaultBackPage={state.backPath} help="resaleApply" of={state.item}>
      {(item) => (
        <>
          <Heading>{t('resaleInfo')}</Heading>
          <Block title={t('selectTicketNumber')}>
            <Text>{t('selectTicketNumberToSell', { number: selectableItemCount })}</Text>
            <Stack direction="row" sx={{ alignItems: 'center', gap: 3 }}>
              <Select
                aria-label={t('selectTicketNumber')}
                listItems={counts.map((value) => ({ value, label: value }))}
                value={itemCount}
                onChange={onChangeCount}
                formControlProps={{
                  sx: { width: 88, minHeight: 0, '&, & .MuiInputBase-root': { minWidth: 0 } },
                }}
              />
              <Text>{t('sheet')}</Text>
            </Stack>
          </Block>
          <CardBlock namespace={namespace} card={card} offersRegistration />
          <Block title={t('totalPayment')}>
            <ResaleBill namespace={namespace} bill={paymentBill({ item, itemCount })} feeSign="￥" />
          </Block>
          <StepButtons
            main={{ children: t('submit'), disabled: !card || !itemCount, onClick: onSubmit }}
            second={{ children: t('back'), onClick: onBack }}
          />
        </>
      )}
    </ResalePage>
  )
}
