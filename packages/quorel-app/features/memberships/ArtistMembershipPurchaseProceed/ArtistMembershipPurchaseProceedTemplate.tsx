import Box from '@mui/material/Box'
import type { ChangeEvent } from 'react'
import { StepButtons } from '#/components/layout/StepButtons'
import { useLoginGate } from '#/components/login/loginGate'
import type { ViewProps } from '#/components/page'
import { waysToPay } from '#/components/payment/waysToPay'
import { TitledSection } from '#/components/sections/TitledSection'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { Choices, CourseList, PaymentOption } from '../choices'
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
  ways,
  payer,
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

  const options = ways.map((way) => ({
    value: way,
    label: <PaymentOption {...{ namespace, way, payer }} onRegister={onRegisterCard} />,
  }))

  return (
    <Box sx={{ pt: 4, pb: 8 }}>
      <CourseList
        namespace={namespace}
        courses={state.courses}
        value={choice.interval}
        onChange={gated(onChooseCourse)}
      />
      <TitledSection title={t('method')}>
        {options.length > 1 ? (
          <Choices
            title={t('method')}
            value={choice.paymentMethod}
            onChange={gated(onChooseMethod)}
            options={options}
          />
        ) : (
          <Box sx={{ px: 3 }}>{options[0]?.label}</Box>
        )}
      </TitledSection>
      <StepButtons
        main={{
          children: t('submit'),
          disabled: !!waysToPay[choice.paymentMethod].missing(payer),
          onClick: () => onSubmit(choice),
        }}
        second={{ size: 'small', children: t('back'), onClick: onBack }}
      />
    </Box>
  )
}
