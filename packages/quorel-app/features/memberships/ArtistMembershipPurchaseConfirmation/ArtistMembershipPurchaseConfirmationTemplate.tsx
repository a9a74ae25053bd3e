import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Caption, Divider, TextLink } from 'quorel-ui'
import type { ReactNode } from 'react'
import { Money } from '#/components/billing/Money'
import { BackTo } from '#/components/layout/BackTo'
import { StepButtons } from '#/components/layout/StepButtons'
import type { ViewProps } from '#/components/page'
import { AmountRow } from '#/components/sections/Facts'
import { TitledSection } from '#/components/sections/TitledSection'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { linkTo } from '#/shell/navigation/openLink'
import { platformPageUrl } from '#/shell/navigation/platformPageUrl'
import { Option, PaymentOption } from '../choices'
import { MembershipPage } from '../MembershipPage'
import type { useArtistMembershipPurchaseConfirmation } from './useArtistMembershipPurchaseConfirmation'

const namespace = 'artistMembershipPurchaseConfirmation'

export function ArtistMembershipPurchaseConfirmationTemplate({
  state: { artistId, page, isSubmitting },
  onSubmit,
  onBack,
}: ViewProps<typeof useArtistMembershipPurchaseConfirmation>) {
  const { t } = useTranslator(namespace)
  return (
    <MembershipPage
      artistId={artistId}
      margin
      header={{ title: t('title'), left: <BackTo onClick={onBack} /> }}
    >
      <PageState of={page}>
        {({ course: { title, interval, amount, formattedAmount }, way, payer }) => (
          <Box sx={{ pt: 4, pb: 8 }}>
            <Section title={t('plan')}>
              <Option title={<b>{title}</b>}>
                <Typography variant="subtitle2" component="p" color="primary">
                  {t(`${interval}Course`)}
                </Typography>
                <Typography variant="body2">
                  {t(`${interval}CoursePrice`, { amount: formattedAmount })}
                </Typography>
              </Option>
            </Section>
            <Section title={t('paymentInformation')}>
              <PaymentOption {...{ namespace, way, payer }} note={t(`${interval}CreditCardNote`)} />
            </Section>
            <Section title={t('totalPaymentAmount')}>
              <AmountRow label={t(`${interval}Fee`)}>
                <Money amount={amount} unit="yen" yenSign="￥" size="small" />
              </AmountRow>
              <Divider />
              <AmountRow label={<b>{t('total')}</b>}>
                <Money amount={amount} unit="yen" yenSign="￥" />
              </AmountRow>
              <div>
                {way === 'credit_card' && <Caption>・{t(`${interval}NoteCreditCard1`)}</Caption>}
                {way === 'credit_card' && <Caption>・{t('noteCreditCard2')}</Caption>}
                <Caption>{t('agreeTerm')}</Caption>
              </div>
              <MembershipTermsLinks />
            </Section>
            <StepButtons main={{ children: t('join'), loading: isSubmitting, onClick: onSubmit }} />
          </Box>
        )}
      </PageState>
    </MembershipPage>
  )
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <TitledSection title={title}>
    <Stack sx={{ gap: 3, px: 3 }}>{children}</Stack>
  </TitledSection>
)

function MembershipTermsLinks() {
  const { t } = useTranslator('artistMembership')
  const link = { variant: 'caption', color: 'primary' } as const
  return (
    <Stack direction="row" sx={{ justifyContent: 'center', gap: 6 }}>
      <TextLink {...link} {...linkTo(platformPageUrl('/terms'))}>
        {t('termsOfService')}
      </TextLink>
      <TextLink {...link} {...linkTo(platformPageUrl('/privacy_policy'))}>
        {t('privacyPolicy')}
      </TextLink>
    </Stack>
  )
}
