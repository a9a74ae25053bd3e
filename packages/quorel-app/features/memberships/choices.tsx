import FormControlLabel from '@mui/material/FormControlLabel'
import Radio from '@mui/material/Radio'
import RadioGroup from '@mui/material/RadioGroup'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider } from 'quorel-ui'
import { type ChangeEvent, Fragment, type ReactNode } from 'react'
import { PaymentMethod } from '#/api/enumerations/store'
import { CardOnFile, type CardOnFileProps } from '#/components/payment/CardOnFile'
import { WayDetails } from '#/components/payment/WayDetails'
import type { Payer } from '#/components/payment/waysToPay'
import { TitledSection } from '#/components/sections/TitledSection'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { type Course, monthlyEquivalent } from './courses'

interface ChoicesProps {
  title: string
  options: { value: string; label: ReactNode }[]
  value?: string
  onChange: (event: ChangeEvent<HTMLInputElement>) => void
}

export const Choices = ({ title, options, value = '', onChange }: ChoicesProps) => (
  <RadioGroup aria-label={title} value={value} onChange={onChange} sx={{ gap: 3 }}>
    {options.map((option, index) => (
      <Fragment key={option.value}>
        {index > 0 && <Divider />}
        <FormControlLabel
          value={option.value}
          control={<Radio color="primary" />}
          disableTypography
          label={option.label}
          sx={{ m: 0, gap: 1, '& > :last-child': { flex: 1 } }}
        />
      </Fragment>
    ))}
  </RadioGroup>
)

/** A heading with its details. */
export const Option = ({ title, children }: { title: ReactNode; children?: ReactNode }) => (
  <Stack sx={{ minWidth: 0, gap: 1 }}>
    <Typography variant="body2">{title}</Typography>
    {children}
  </Stack>
)

interface CourseListProps extends Pick<ChoicesProps, 'value' | 'onChange'> {
  namespace: 'artistMembershipPurchaseProceed' | 'artistMembershipPaymentEdit'
  courses: Course[]
}

/** Its values are the courses' intervals. */
export function CourseList({ namespace, courses, ...group }: CourseListProps) {
  const { t } = useTranslator(namespace)
  const options = courses.map((course) => ({
    value: course.interval,
    label: <CourseLabel namespace={namespace} course={course} />,
  }))
  return (
    <TitledSection title={t('course')}>
      <Choices title={t('course')} options={options} {...group} />
    </TitledSection>
  )
}

function CourseLabel({ namespace, course }: Pick<CourseListProps, 'namespace'> & { course: Course }) {
  const { t } = useTranslator(namespace)
  const { interval, formattedAmount, annualDiscountText } = course
  const isYearly = interval === 'year'
  return (
    <Option title={<b>{t(`${interval}Course`)}</b>}>
      <Typography variant="body2">
        {t(`${interval}CoursePrice`, { amount: formattedAmount })}
        {isYearly && ` (${t('monthCoursePrice', { amount: formatAmount(monthlyEquivalent(course)) })})`}
      </Typography>
      {isYearly && annualDiscountText && (
        <Typography variant="subtitle2" component="p" color="primary">
          {annualDiscountText}
        </Typography>
      )}
    </Option>
  )
}

interface PaymentOptionProps extends Omit<CardOnFileProps, 'card'> {
  namespace: 'artistMembershipPurchaseProceed' | 'artistMembershipPurchaseConfirmation'
  way: PaymentMethod
  payer: Payer
}

export function PaymentOption({ way, payer, ...onFile }: PaymentOptionProps) {
  const { t } = useTranslator(onFile.namespace)
  if (way !== PaymentMethod.CreditCard)
    return (
      <Stack sx={{ minWidth: 0, gap: 1 }}>
        <WayDetails namespace={onFile.namespace} way={way} payer={payer} />
      </Stack>
    )
  const card = <CardOnFile bare {...onFile} card={payer.paymentSource} />
  return payer.paymentSource ? <Option title={t('creditCard')}>{card}</Option> : card
}
