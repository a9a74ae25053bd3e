import Typography from '@mui/material/Typography'
import { BankAccountType } from '#/api/enumerations/users'
import { Form } from '#/components/forms/Form'
import { FormBackButton } from '#/components/forms/FormBackButton'
import { SelectField, TextInputField } from '#/components/forms/fields'
import { StoredValue } from '#/components/forms/StoredValue'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { SettingPageFrame } from '#/components/layout/SettingPageFrame'
import { HelpLink } from '#/components/links/HelpLink'
import type { ViewProps } from '#/components/page'
import { bankSummary } from '#/components/personalInfo/bankSummary'
import { TitledSection } from '#/components/sections/TitledSection'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { bankCreateSchema, bankFormDefaults, toBankValues } from './bankForm'
import type { useBankCreate } from './useBankCreate'

const accountTypes = [BankAccountType.Futsu, BankAccountType.Toza]

export function BankCreateTemplate({ state: { record, bank }, onSubmit }: ViewProps<typeof useBankCreate>) {
  const { t } = useTranslator('bankCreate')
  return (
    <SettingPageFrame margin title={t('title')} parent={routes.Setting}>
      <StoredValue
        title={t('registeredTransferAccount')}
        of={record}
        lines={3}
        emptyText={t('registeredTransferAccountEmpty')}
      >
        {bankSummary(bank, 'registeredTransferAccountValue', t)}
      </StoredValue>
      <Form
        namespace="bankCreate"
        schema={bankCreateSchema}
        values={toBankValues(bank)}
        record={record}
        whole={[Object.keys(bankFormDefaults)]}
        onSubmit={onSubmit}
        sx={{ mb: 8 }}
      >
        <TextInputField name="bankName" />
        <TextInputField name="branchName" />
        <TextInputField name="branchCode" type="tel" autoComplete="off" />
        <SelectField
          name="accountType"
          listItems={accountTypes.map((value) => ({ value, label: t(value) }))}
          formControlProps={{
            sx: { minWidth: 120, mt: 2, mb: 5, '& .MuiInputBase-root': { bgcolor: 'grey.50' } },
          }}
        />
        <TextInputField name="accountNumber" type="tel" autoComplete="off" />
        <TextInputField name="accountHolderName" />
        <SubmitButton />
        <FormBackButton fallback={routes.Setting} />
      </Form>
      <BankAccountNotes />
    </SettingPageFrame>
  )
}

function BankAccountNotes() {
  const { t } = useTranslator('bankCreate')
  return (
    <TitledSection title={t('bankNoteTitle')}>
      <Typography variant="caption" component="p">
        {t('bankNoteDesc1')}
        <HelpLink href={import.meta.env.QUOREL_POSTAL_BANK_HELP_URL} color="primary">
          {t('bankNoteDescLink')}
        </HelpLink>
        {t('bankNoteDesc2')}
      </Typography>
    </TitledSection>
  )
}
