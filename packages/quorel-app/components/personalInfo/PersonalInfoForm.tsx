import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import { type UseFormReturn, useFormState, useWatch } from 'react-hook-form'
import { Gender } from '#/api/enumerations/users'
import { AddressFields } from '#/components/customer/DeliveryAddressForm'
import { PersonalInfoTextField } from '#/components/customer/PersonalInfoTextField'
import { PhoneNumberField, type PhoneVerification } from '#/components/customer/PhoneNumberField'
import { DateField } from '#/components/forms/dateFields'
import { BoundForm } from '#/components/forms/Form'
import { RadioField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useTranslator } from '#/i18n/useTranslator'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import {
  type AccountSectionProps,
  BankSection,
  EmailSection,
  PasswordSection,
  PaymentSection,
} from './accountSections'
import { type PersonalInfoValues, personalInfoDefaultValues, personalInfoSchema } from './personalInfoValues'

/** `values` is the stored record, which fills what the user hasn't touched. */
export const usePersonalInfoForm = (values: PersonalInfoValues) =>
  useValidatedForm({
    schema: personalInfoSchema,
    labels: 'personalInfo',
    defaultValues: personalInfoDefaultValues,
    values,
  })

interface PersonalInfoFormProps extends AccountSectionProps, PhoneVerification {
  personalInfoForm: UseFormReturn<PersonalInfoValues>
  /** Adds the e-mail address, the password, the card and the bank account. */
  visibleMoreInfo?: boolean
  onSubmit: (values: PersonalInfoValues) => unknown
}

const genders = [Gender.Male, Gender.Female, Gender.None]

export function PersonalInfoForm({
  personalInfoForm: form,
  user,
  paymentSource,
  visibleMoreInfo,
  onSubmit,
  ...verification
}: PersonalInfoFormProps) {
  const { t } = useTranslator('personalInfoSettings')
  const isRequired = useWatch({ control: form.control, name: 'isMembershipPersonalInformationRequired' })
  const titled = (title: string) => ({ children: <Marked title={title} isRequired={isRequired} /> })
  return (
    <BoundForm form={form} namespace="personalInfoSettings" onSubmit={onSubmit} sx={{ pt: 4, pb: 8 }}>
      <Stack divider={<Divider sx={{ mb: 5 }} />}>
        <PersonalInfoTextField name="fullName" autoComplete="name" isRequired={isRequired} />
        <DateField
          name="birthday"
          openTo="year"
          views={['year', 'month', 'day']}
          placeholder={t('birthdayPlaceholder')}
          titleProps={titled(t('birthday'))}
        />
        <Box sx={{ mb: 3 }}>
          <RadioField
            name="gender"
            row
            titleProps={titled(t('gender'))}
            listItems={genders.map((value) => ({ value, label: t(value) }))}
          />
        </Box>
        {visibleMoreInfo && <EmailSection user={user} />}
        {visibleMoreInfo && <PasswordSection />}
        <PhoneNumberField
          {...verification}
          isRequired={isRequired}
          isPhoneNumberVerified={user?.isPhoneNumberVerified}
          formattedPhoneNumber={user?.formattedPhoneNumber}
        />
        <div>
          <FieldTitle component="h2" sx={{ mb: 4 }} {...titled(t('shippingAddress'))} />
          <AddressFields />
        </div>
        {visibleMoreInfo && <PaymentSection user={user} paymentSource={paymentSource} />}
        {visibleMoreInfo && <BankSection user={user} />}
      </Stack>
      <PersonalInfoSubmitButton hasRecord={!!user} />
    </BoundForm>
  )
}

function Marked({ title, isRequired }: { title: string; isRequired: boolean }) {
  const { t } = useTranslator()
  return (
    <>
      {title}
      {isRequired && (
        <Typography variant="caption" color="error" sx={{ ml: 1 }}>
          {t('required')}
        </Typography>
      )}
    </>
  )
}

// Sent before the record is there, the empty form would replace it.
function PersonalInfoSubmitButton({ hasRecord }: { hasRecord: boolean }) {
  const { isValid } = useFormState()
  return <SubmitButton disabled={!hasRecord || !isValid} sx={{ mt: 4 }} />
}
