import FormControlLabel from '@mui/material/FormControlLabel'
import Radio from '@mui/material/Radio'
import RadioGroup from '@mui/material/RadioGroup'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, type ButtonProps, Divider } from 'quorel-ui'
import { type ChangeEvent, Fragment, type ReactNode } from 'react'
import { TitledSection } from '#/components/layout/TitledSection'
import { CardBrand } from '#/components/payment/CardBrand'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type Course, monthlyEquivalent } from './courses'
import { Caption } from './MembershipPage'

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
          sx={{ m: 0, gap: 1 }}
        />
      </Fragment>
    ))}
  </RadioGroup>
)

/** A heading with its details: a course, or a way of paying. */
export const Option = ({ title, children }: { title: string; children?: ReactNode }) => (
  <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
    <Typography variant="subtitle1" component="p">
      {title}
    </Typography>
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
  const options = courses.map((course) => {
    const { interval, formattedAmount, annualDiscountText } = course
    const isYearly = interval === 'year'
    const label = (
      <Option title={t(`${interval}Course`)}>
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
    return { value: interval, label }
  })
  return (
    <TitledSection title={t('course')}>
      <Choices title={t('course')} options={options} {...group} />
    </TitledSection>
  )
}

type PaymentOptionProps = {
  namespace: 'artistMembershipPurchaseProceed' | 'artistMembershipPurchaseConfirmation'
}

export function CardPaymentOption({
  namespace,
  card,
  children,
}: PaymentOptionProps & {
  card?: { brand?: string | null; last4?: string | null } | null
  children?: ReactNode
}) {
  const { t } = useTranslator(namespace)
  return (
    <Option title={t('creditCard')}>
      {card && <CardBrand card={card}>{t('last4Digits', { number: card.last4 })}</CardBrand>}
      {children}
    </Option>
  )
}

export function KonbiniPaymentOption({ namespace }: PaymentOptionProps) {
  const { t } = useTranslator(namespace)
  return (
    <Option title={t('convenienceStore')}>
      <Typography variant="caption">{t('convenienceStoreDesc')}</Typography>
      <Caption>{t('convenienceStoreDesc2')}</Caption>
    </Option>
  )
}

export const StepButton = (props: ButtonProps) => (
  <Button size="large" {...props} sx={{ display: 'flex', minWidth: 212, mx: 'auto' }} />
)

export function StepBackButton({ children }: { children: string }) {
  const { router } = useRouteNavigation()
  return (
    <Button
      variant="text"
      size="small"
      onClick={() => router.goBack()}
      sx={{ display: 'flex', width: 212, mx: 'auto', mt: 4 }}
    >
      {children}
    </Button>
  )
}
