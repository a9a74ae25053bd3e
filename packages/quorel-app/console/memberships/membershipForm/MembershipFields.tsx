import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { TextInputField } from '#/components/forms/fields'
import { useFieldTexts } from '#/components/forms/useFormField'
import { FormSection } from '#/console/shared/formSections'

type Props = { heading: string; caption: string; hasYearlyPlan: boolean; fees: ReactNode }

/** The form of a product; `fees` are chosen in a new one and only shown afterwards. */
export function MembershipFields({ heading, caption, hasYearlyPlan, fees }: Props) {
  const t = useFieldTexts()
  return (
    <Stack sx={{ gap: 4 }}>
      <FormSection title={heading} field="title" description={caption}>
        <TextInputField name="title" />
      </FormSection>
      {fees}
      <TextInputField name="content" multiline rows={13} />
      {hasYearlyPlan && <TextInputField name="annualContent" multiline rows={13} />}
      <FormSection title={t('aboutSales')}>
        {[t('aboutSalesDetail1'), t('aboutSalesDetail2')].map((line) => (
          <Typography key={line} variant="caption" color="textSecondary" sx={{ display: 'flex' }}>
            <span aria-hidden>・</span>
            {line}
          </Typography>
        ))}
      </FormSection>
    </Stack>
  )
}
