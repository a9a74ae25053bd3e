import Box from '@mui/material/Box'
import type { ChangeEvent } from 'react'
import { PaymentMethod } from '#/api/enumerations/store'
import { StepButtons } from '#/components/layout/StepButtons'
import { useLoginGate } from '#/components/login/loginGate'
import type { ViewProps } from '#/components/page'
import { TitledSection } from '#/components/sections/TitledSection'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { CardPaymentOption, Choices, CourseList, KonbiniPaymentOption } from '../choices'
import { MembershipPage } from '../MembershipPage'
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
  onBack,
}: Props & NonNullable<Props['state']['page']['data']>) {
  const { t } = useTranslator(namespace)
  const { handleLoginModal } = useLoginGate()
  const gated = (onChoose: (value: never) => void) =>
    handleLoginModal<ChangeEvent<HTMLInputElement>>(({ target }) => onChoose(target.value as never))

  const cardOption = <CardPaymentOption namespace={namespace} card={card} onRegister={onRegisterCard} />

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
      <StepButtons
        main={{
          children: t('submit'),
          disabled: choice.paymentMethod === PaymentMethod.CreditCard && !card,
          onClick: () => onSubmit(choice),
        }}
        second={{ children: t('back'), onClick: onBack }}
      />
    </Box>
  )
}
