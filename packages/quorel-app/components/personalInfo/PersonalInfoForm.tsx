import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import type { ReactNode } from 'react'
import { useWatch } from 'react-hook-form'
import { Gender } from '#/api/enumerations/users'
import { AddressFields } from '#/components/customer/DeliveryAddressForm'
import { PersonalInfoTextField } from '#/components/customer/PersonalInfoTextField'
import { PhoneNumberField, type PhoneVerification } from '#/components/customer/PhoneNumberField'
import { useCustomerRecord, wholeAddress } from '#/components/customer/useCustomerRecord'
import { DateField } from '#/components/forms/dateFields'
import { BoundForm } from '#/components/forms/Form'
import { RadioField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { useTranslator } from '#/i18n/useTranslator'
import { useValidatedForm, type ValidatedForm } from '#/i18n/validation/useValidatedForm'
import {
  type AccountSectionProps,
  BankSection,
  CardSection,
  EmailSection,
  PasswordSection,
} from './accountSections'
import {
  type PersonalInfo,
  type PersonalInfoValues,
  personalInfoDefaultValues,
  personalInfoSchema,
  toPersonalInfoValues,
} from './personalInfoValues'

/** The stored record fills what the user hasn't touched. */
export const usePersonalInfoForm = (user?: PersonalInfo | null, isRequired?: true) =>
  useValidatedForm({
    schema: personalInfoSchema,
    labels: 'personalInfo',
    defaultValues: personalInfoDefaultValues,
    values: {
      ...toPersonalInfoValues(user),
      ...(isRequired && { isMembershipPersonalInformationRequired: isRequired }),
    },
    record: useCustomerRecord(user),
    whole: wholeAddress,
  })

interface PersonalInfoFormProps extends AccountSectionProps, PhoneVerification {
  personalInfoForm: ValidatedForm<PersonalInfoValues>
  /** Adds the e-mail address, the password, the card and the bank account. */
  visibleMoreInfo?: boolean
  /** Stands in place of the fields, to be confirmed. */
  confirmation?: ReactNode
  onSubmit: (values: PersonalInfoValues) => unknown
  /** Something is wrong with a field: ends the confirmation. */
  onWrong?: () => void
}

const genders = [Gender.Male, Gender.Female, Gender.None]

export function PersonalInfoForm({
  personalInfoForm: form,
  user,
  paymentSource,
  visibleMoreInfo,
  confirmation,
  onSubmit,
  onWrong,
  ...verification
}: PersonalInfoFormProps) {
  const { t } = useTranslator('personalInfoSettings')
  const isRequired = useWatch({ control: form.control, name: 'isMembershipPersonalInformationRequired' })
  const titled = (title: string) => ({ children: <Marked title={title} isRequired={isRequired} /> })
  return (
    <BoundForm
      form={form}
      namespace="personalInfoSettings"
      onSubmit={onSubmit}
      onWrong={onWrong}
      sx={{ pt: 4, pb: 8 }}
    >
      {confirmation ?? (
        <>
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
            {visibleMoreInfo && <CardSection user={user} paymentSource={paymentSource} />}
            {visibleMoreInfo && <BankSection user={user} />}
          </Stack>
          <SubmitButton validOnly sx={{ mt: 4 }} />
        </>
      )}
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
