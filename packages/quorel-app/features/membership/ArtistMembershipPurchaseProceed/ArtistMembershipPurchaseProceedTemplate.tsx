import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { Button } from 'quorel-ui'
import type { ChangeEvent } from 'react'
import { PaymentMethod } from '#/api/enumerations/payments'
import { TitledSection } from '#/components/layout/TitledSection'
import { useLoginGate } from '#/components/login/loginGate'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import {
  CardPaymentOption,
  Choices,
  CourseList,
  KonbiniPaymentOption,
  StepBackButton,
  StepButton,
} from '../choices'
import { Caption, MembershipPage } from '../MembershipPage'
import type { useArtistMembershipPurchaseProceed } from './useArtistMembershipPurchaseProceed'

type Props = ViewProps<typeof useArtistMembershipPurchaseProceed>

const namespace = 'artistMembershipPurchaseProceed'

export function ArtistMembershipPurchaseProceedTemplate(props: Props) {
  const { t } = useTranslator(namespace)
  const { artistId, page } = props.state
  const defaultBackPage = generatePath(routes.ArtistMembership, { artistId })
  return (
    <MembershipPage artistId={artistId} margin header={{ title: t('title'), back: true, defaultBackPage }}>
      <PageState of={page}>{(form) => <MembershipPlanChoiceForm {...props} {...form} />}</PageState>
    </MembershipPage>
  )
}

function MembershipPlanChoiceForm({
  state,
  choice,
  card,
  onChooseCourse,
  onChooseMethod,
  onRegisterCard,
  onSubmit,
}: Props & NonNullable<Props['state']['page']['data']>) {
  const { t } = useTranslator(namespace)
  const { handleLoginModal } = useLoginGate()
  const gated = (onChoose: (value: never) => void) =>
    handleLoginModal<ChangeEvent<HTMLInputElement>>(({ target }) => onChoose(target.value as never))

  const cardOption = (
    <CardPaymentOption namespace={namespace} card={card}>
      {!card && (
        <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 2 }}>
          <Caption>{t('creditCardNotRegistered')}</Caption>
          <Button variant="text" size="small" onClick={onRegisterCard} sx={{ flexShrink: 0 }}>
            {t('register')}
          </Button>
        </Stack>
      )}
    </CardPaymentOption>
  )

  return (
    <Box sx={{ pt: 4, pb: 8 }}>
      <CourseList
        namespace={namespace}
        courses={state.courses}
        value={choice.interval}
        onChange={gated(onChooseCourse)}
      />
      <TitledSection title={t('method')}>
        {choice.interval === 'year' ? (
          <Choices
            title={t('method')}
            value={choice.paymentMethod}
            onChange={gated(onChooseMethod)}
            options={[
              { value: PaymentMethod.CreditCard, label: cardOption },
              { value: PaymentMethod.Konbini, label: <KonbiniPaymentOption namespace={namespace} /> },
            ]}
          />
        ) : (
          <Box sx={{ px: 3 }}>{cardOption}</Box>
        )}
      </TitledSection>
      <StepButton
        disabled={choice.paymentMethod === PaymentMethod.CreditCard && !card}
        onClick={() => onSubmit(choice)}
      >
        {t('submit')}
      </StepButton>
      <StepBackButton>{t('back')}</StepBackButton>
    </Box>
  )
}
