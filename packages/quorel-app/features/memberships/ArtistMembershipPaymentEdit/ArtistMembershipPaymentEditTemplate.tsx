import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Caption, Divider } from 'quorel-ui'
import { PaymentMethod } from '#/api/enumerations/store'
import { StepButtons } from '#/components/layout/StepButtons'
import type { ViewProps } from '#/components/page'
import { CardRegistrationForm } from '#/components/payment/CardRegistrationForm'
import { RegisteredCardBox } from '#/components/payment/RegisteredCardBox'
import { TitledSection } from '#/components/sections/TitledSection'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { CourseList } from '../choices'
import { MembershipPage } from '../MembershipPage'
import type { useArtistMembershipPaymentEdit } from './useArtistMembershipPaymentEdit'

const namespace = 'artistMembershipPaymentEdit'

export function ArtistMembershipPaymentEditTemplate({
  state: { artistId, page, courses, interval, card, canSubmit, submitting },
  onChooseCourse,
  onSubmit,
  onBack,
  onSubmitCreatePayment,
}: ViewProps<typeof useArtistMembershipPaymentEdit>) {
  const { t } = useTranslator(namespace)
  return (
    <MembershipPage artistId={artistId} margin header={{ title: t('title'), back: true }}>
      <PageState of={page}>
        {({ paymentMethod }) => (
          <Box sx={{ pt: 4, pb: 8 }}>
            <CourseList
              namespace={namespace}
              courses={courses}
              value={interval}
              onChange={({ target }) => onChooseCourse(target.value)}
            />
            <TitledSection title={t('method')}>
              <Stack sx={{ gap: 1, px: 3, pb: 4 }}>
                <Caption>{t('currentMethod')}</Caption>
                <Typography variant="subtitle1" component="p">
                  {t(paymentMethod === PaymentMethod.CreditCard ? 'creditCard' : 'convenienceStore')}
                </Typography>
              </Stack>
              <Divider />
              {card ? (
                <>
                  <Typography variant="body2" sx={{ px: 3, py: 4 }}>
                    {t('changeMethod')}
                  </Typography>
                  <Box sx={{ mb: 8 }}>
                    <RegisteredCardBox card={card} />
                  </Box>
                </>
              ) : (
                <CardRegistrationForm namespace={namespace} onSubmitCreatePayment={onSubmitCreatePayment} />
              )}
              <StepButtons
                main={
                  !!card && {
                    children: t('submit'),
                    disabled: !canSubmit,
                    loading: submitting,
                    onClick: onSubmit,
                  }
                }
                second={{ size: 'small', children: t('back'), onClick: onBack }}
              />
            </TitledSection>
          </Box>
        )}
      </PageState>
    </MembershipPage>
  )
}
