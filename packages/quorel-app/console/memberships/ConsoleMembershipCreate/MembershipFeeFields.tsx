import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { useFormContext } from 'react-hook-form'
import { SelectField, TextInputField } from '#/components/forms/fields'
import { ChoiceButtons, FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import {
  type MembershipValues,
  membershipMonthlyFeeChoices,
  startingPlans,
} from '../membershipForm/membershipValues'

const monthlyFees = membershipMonthlyFeeChoices.map((fee) => ({ value: fee, label: String(fee) }))
const asChange = { shouldValidate: true, shouldDirty: true }

export function MembershipFeeFields({ hasYearlyPlan }: { hasYearlyPlan: boolean }) {
  const { t } = useTranslator('consoleMembershipCreate')
  const { setValue } = useFormContext<MembershipValues>()

  function switchYearlyPlan(isOn: boolean) {
    setValue('plans', startingPlans(isOn), asChange)
    if (!isOn) setValue('annualContent', null, asChange)
  }

  return (
    <FormSection title={t('feeLabel')} description={t('feeDesc')}>
      <ChoiceButtons
        chosen={hasYearlyPlan}
        choices={[
          { value: true, label: t('yearlyPaymentAvailable') },
          { value: false, label: t('yearlyPaymentUnavailable') },
        ]}
        onChosen={switchYearlyPlan}
      />
      <Box sx={{ mt: 2 }}>
        <FeeRow>
          <SelectField name="plans.0.amount" listItems={monthlyFees} placeholder={t('unselected')} />
        </FeeRow>
        {hasYearlyPlan && (
          <FeeRow>
            <TextInputField name="plans.1.amount" inputMode="numeric" />
          </FeeRow>
        )}
        <Typography variant="caption" component="p" color="textSecondary" sx={{ mb: 4 }}>
          {t('feeCaution')}
        </Typography>
      </Box>
    </FormSection>
  )
}

function FeeRow({ children }: { children: ReactNode }) {
  const { t } = useTranslator('consoleMembershipCreate')
  return (
    <Box
      sx={{
        display: 'grid',
        gridTemplateColumns: '164px auto',
        gap: 2,
        '& .MuiFormControl-root': { minWidth: 0 },
      }}
    >
      {children}
      <Typography variant="body2" sx={{ mt: '44px' }}>
        {t('yen')}
      </Typography>
    </Box>
  )
}
