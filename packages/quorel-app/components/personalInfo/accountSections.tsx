import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import type { PersonalInfoQuery } from '#/api/operations/profile.generated'
import { CardBrand, cardExpiry, maskedCardNumber } from '#/components/payment/CardBrand'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { bankSummary } from './bankSummary'
import { InfoSection } from './InfoSection'
import type { PersonalInfo } from './personalInfoValues'

export interface AccountSectionProps {
  /** Nothing while it is on its way. */
  user?: PersonalInfo | null
  paymentSource?: PersonalInfoQuery['paymentSource']
}

function ChangeButton({ href }: { href: string }) {
  const { t } = useTranslator('personalInfoSettings')
  return (
    <Button variant="outlined" size="small" href={href} sx={{ flexShrink: 0, width: 'auto' }}>
      {t('change')}
    </Button>
  )
}

const Unknown = () => <Skeleton width="60%" />
const None = ({ children }: { children: string }) => <Typography color="textSecondary">{children}</Typography>

export function EmailSection({ user }: AccountSectionProps) {
  const { t } = useTranslator('personalInfoSettings')
  return (
    <InfoSection title={t('emailAddress')} aside={<ChangeButton href={routes.EmailSetting} />}>
      {user ? <Typography noWrap>{user.email}</Typography> : <Unknown />}
    </InfoSection>
  )
}

export function PasswordSection() {
  const { t } = useTranslator('personalInfoSettings')
  return (
    <InfoSection title={t('password')} aside={<ChangeButton href={routes.PasswordSetting} />}>
      {'*'.repeat(15)}
    </InfoSection>
  )
}

export function CardSection({ user, paymentSource: card }: AccountSectionProps) {
  const { t } = useTranslator('personalInfoSettings')
  const expiry = card && cardExpiry(card)
  return (
    <InfoSection title={t('paymentMethod')} aside={card && <ChangeButton href={routes.PaymentDetail} />}>
      {!user && <Unknown />}
      {user && !card && <None>{t('emptyPaymentMethodMessage')}</None>}
      {card && (
        <CardBrand card={card} size="large">
          <div>{maskedCardNumber(card.last4)}</div>
          <div>{card.name}</div>
          {expiry && <div>{`${t('dateOfExpiry')}: ${expiry}`}</div>}
        </CardBrand>
      )}
    </InfoSection>
  )
}

export function BankSection({ user }: AccountSectionProps) {
  const { t } = useTranslator('personalInfoSettings')
  return (
    <InfoSection title={t('bankAccount')} aside={<ChangeButton href={routes.BankCreate} />}>
      {!user && <Unknown />}
      {user && (bankSummary(user.bank, 'bankDetail', t) ?? <None>{t('emptyBankDetailMessage')}</None>)}
    </InfoSection>
  )
}
