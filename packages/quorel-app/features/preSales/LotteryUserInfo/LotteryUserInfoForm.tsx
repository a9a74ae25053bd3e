import Box from '@mui/material/Box'
import { Gender } from '#/api/enumerations/users'
import { customerInfoSchema, FullNameField } from '#/components/customer/CustomerInfoForm'
import { type CustomerInfoValues, toCustomerInfoValues } from '#/components/customer/deliveryInput'
import { useCustomerRecord } from '#/components/customer/useCustomerRecord'
import { DateField } from '#/components/forms/dateFields'
import { Form } from '#/components/forms/Form'
import { MaskedInputField, RadioField } from '#/components/forms/fields'
import { SubmitButton } from '#/components/forms/SubmitButton'
import { formatBirthday } from '#/i18n/japanTime'
import { useTranslator } from '#/i18n/useTranslator'
import { translateMessage } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { asDialledInJapan } from '#/shell/data/amounts'
import type { LotteryUserInfoQuery } from './LotteryUserInfo.generated'

export type LotteryUserInfoValues = CustomerInfoValues & {
  /** "YYYY/MM/DD" */
  birthday: string | null
  gender: Gender | ''
}

const lotteryUserInfoSchema: SchemaBuilder = (joi) => {
  const { fullName, phoneNumber } = customerInfoSchema(joi)
  return {
    fullName,
    birthday: joi.day().raw().empty(null),
    gender: joi
      .string()
      .messages({ 'string.empty': translateMessage('lotteryUserInfo.gender.string.empty') }),
    phoneNumber,
  }
}

const genders = [Gender.Female, Gender.Male, Gender.None]

interface Props {
  /** Nothing can be sent until it has loaded. */
  user?: LotteryUserInfoQuery['user']
  onSubmit: (values: LotteryUserInfoValues) => Promise<unknown>
}

export function LotteryUserInfoForm({ user, onSubmit }: Props) {
  const { t } = useTranslator('lotteryUserInfo')
  const values: LotteryUserInfoValues = {
    ...toCustomerInfoValues(user),
    birthday: formatBirthday(user?.birthday),
    gender: user?.gender ?? '',
  }
  return (
    <Form
      namespace="lotteryUserInfo"
      schema={lotteryUserInfoSchema}
      values={values}
      record={useCustomerRecord(user)}
      onSubmit={onSubmit}
    >
      <FullNameField />
      <DateField
        name="birthday"
        openTo="year"
        views={['year', 'month', 'day']}
        placeholder={t('birthdayPlaceholder')}
      />
      <Box sx={{ mb: 5 }}>
        <RadioField name="gender" row listItems={genders.map((value) => ({ value, label: t(value) }))} />
      </Box>
      <MaskedInputField
        name="phoneNumber"
        mask="00000000000"
        type="tel"
        autoComplete="tel-national"
        readPasted={asDialledInJapan}
      />
      <SubmitButton sx={{ my: 6 }} />
    </Form>
  )
}
