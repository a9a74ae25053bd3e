import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { RadioButtons } from 'quorel-ui'
import { useFormContext } from 'react-hook-form'
import { ItemPaymentType } from '#/api/enumerations/items'
import { ChoiceField, FormSection } from '#/console/shared/formSections'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import { amountOf } from '#/i18n/validation/plainNumber'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { ItemFormNumberField } from './itemFields'
import { type ItemField, useItemForm, useItemValue } from './itemFormContext'
import { type ItemFormValues, takenOf } from './itemFormValues'

const paymentLabels = { [ItemPaymentType.PrepaidPoint]: 'prepaidPoint', [ItemPaymentType.Cash]: 'cash' }

export function ItemPriceFields() {
  const { t, write, stored } = useItemForm()
  const hasPrice = useItemValue('hasPrice')
  const paymentType = useItemValue('paymentType')
  const paymentTypes = [ItemPaymentType.PrepaidPoint, ItemPaymentType.Cash].map((value) => ({
    value,
    label: translateLabel(`consoleItemCreate.paymentType.${paymentLabels[value]}`),
    // An update can't carry another payment type.
    disabled: !!stored,
  }))
  return (
    <FormSection title={t('priceLabel')} description={t('priceDesc')}>
      <ChoiceField
        name="hasPrice"
        choices={[
          { value: true, label: t('availableForSale') },
          { value: false, label: t('notForSale') },
        ]}
        onChosen={(isForSale) => write('price', (isForSale && stored?.price) || 0)}
      />
      {hasPrice && runtimeConfig.modules.prepaidPoint && (
        <Stack>
          <RadioButtons
            row
            listItems={paymentTypes}
            value={paymentType}
            onChange={(value) => write('paymentType', value)}
          />
          <Typography variant="caption" color="textSecondary">
            {t('paymentTypeDesc')}
          </Typography>
        </Stack>
      )}
      {hasPrice && (
        <Stack direction="row" sx={{ alignItems: 'start', gap: 3 }}>
          <Box sx={{ flex: 1 }}>
            <ItemFormNumberField name="price" hiddenTitle={translateLabel('consoleItemCreate.price')} />
          </Box>
          <Typography sx={{ py: 2 }}>
            {t(paymentType === ItemPaymentType.PrepaidPoint ? 'point' : 'yen')}
          </Typography>
        </Stack>
      )}
    </FormSection>
  )
}

const limits = {
  issuedNumber: {
    flag: 'hasIssuedNumber',
    start: 100,
    title: 'issuedNumberLabel',
    description: 'issuedNumberDesc',
  },
  purchaseLimitByUser: {
    flag: 'hasPurchaseLimitByUser',
    start: 1,
    title: 'limitIssuedNumberLabel',
    description: 'limitIssuedNumberDescSKU',
  },
  purchaseLimitPerOrder: {
    flag: 'hasPurchaseLimitPerOrder',
    start: 1,
    title: 'perOrderLimitNumberLabel',
    description: 'perOrderLimitNumberDesc',
  },
} as const

/** Limited to a number, or not. */
export function LimitField({ name, onLifted }: { name: keyof typeof limits; onLifted?: () => void }) {
  const { t, write, stored } = useItemForm()
  const { flag, start, title, description } = limits[name]
  return (
    <FormSection title={t(title)} description={t(description)}>
      <ChoiceField
        name={flag}
        choices={[
          { value: true, label: t('limited') },
          { value: false, label: t('noLimit') },
        ]}
        onChosen={(isLimited) => {
          write(name, isLimited ? stored?.[name] || start : null)
          if (!isLimited) onLifted?.()
        }}
      />
      {useItemValue(flag) && <ItemFormNumberField name={name} hiddenTitle={t(title)} />}
    </FormSection>
  )
}

export function IssuedNumberField() {
  const { write, stored } = useItemForm()
  const { getValues } = useFormContext<ItemFormValues>()
  const emptyStocks = () => {
    for (const index of getValues('skuSettings.units').keys()) write(`skuSettings.units.${index}.stock`, '')
  }
  return (
    <div>
      <LimitField name="issuedNumber" onLifted={emptyStocks} />
      {!!stored?.issuedNumber && <Remainder name="issuedNumber" taken={takenOf(stored)} />}
    </div>
  )
}

/** What a stock leaves after the sales; nothing while there is no limit. */
export function Remainder({ name, taken }: { name: ItemField; taken: number }) {
  const { t } = useItemForm()
  const stock = useItemValue(name)
  if (stock === null) return null
  return (
    <Typography variant="body2" color="textSecondary">
      {t('remainingNumber')}
      {amountOf(stock) - taken}
    </Typography>
  )
}
