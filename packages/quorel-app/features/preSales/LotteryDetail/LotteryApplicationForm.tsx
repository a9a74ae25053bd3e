import { type MouseEvent, useState } from 'react'
import { PreSaleStatus, PreSaleType } from '#/api/enumerations/pre-sales'
import type { PreSaleLotteryDetailFragment } from '#/api/fragments/pre-sales.generated'
import { ConsentForm } from '#/components/forms/ConsentForm'
import { BoundForm, useFormFrame } from '#/components/forms/Form'
import { StepButtons } from '#/components/layout/StepButtons'
import { useLoginGate } from '#/components/login/loginGate'
import { MembersOnlyNotice } from '#/components/memberships/MembersOnlyNotice'
import { isKnown, type Payer, paymentMethods } from '#/components/payment/waysToPay'
import { useTranslator } from '#/i18n/useTranslator'
import type { PreSaleApplicationInput } from '#/shell/device/preferences'
import { PaymentSection, type PaymentSectionProps } from '../form/PaymentSection'
import { NotesSection, UsageFeeSection } from '../form/termsSections'
import { useApplicationForm } from '../form/useApplicationForm'
import type { Choice } from '../tickets'
import { LotteryChoiceList } from './LotteryChoiceList'
import { filledOf, fitSlots } from './wishes'

const namespace = 'lotteryDetail'

interface Props extends Pick<PaymentSectionProps, 'originFullNameValue'> {
  preSale: PreSaleLotteryDetailFragment
  /** What the slots start with. */
  choices?: readonly Choice[]
  isAppliedUser: boolean
  payer: Payer
  onSubmit: (application: PreSaleApplicationInput) => Promise<void>
  onOpenMembership: () => void
  onBack: () => void
}

export function LotteryApplicationForm({
  preSale,
  choices: initialChoices = [],
  isAppliedUser,
  payer,
  originFullNameValue,
  onSubmit,
  onOpenMembership,
  onBack,
}: Props) {
  const { t } = useTranslator(namespace)
  const { handleLoginModal } = useLoginGate()
  const [choices, setChoices] = useState<readonly (Choice | undefined)[]>(initialChoices)
  const [isAskedToJoin, setAskedToJoin] = useState(false)
  const { id: preSaleId, preSaleStatus: status, lottery, isAccessible } = preSale
  const tickets = preSale.items ?? []
  const limits = { maxChoice: lottery?.maxChoice || 3, limit: lottery?.purchasableCount }
  const canApply = status === PreSaleStatus.Accepting && !isAppliedUser
  const isBeforeReception = status === PreSaleStatus.BeforeReceiption
  const slots = fitSlots(canApply ? choices : [], tickets, limits)
  const ways = preSale.paymentMethods?.filter(isKnown) ?? paymentMethods
  const fees = tickets[0]?.fees
  const { form, application, canSubmit } = useApplicationForm({
    kind: PreSaleType.Lottery,
    namespace,
    preSaleId,
    ways,
    payer,
    chosen: filledOf(slots),
  })

  function askToJoin(event?: MouseEvent) {
    event?.preventDefault()
    setAskedToJoin(true)
  }
  const gate = isAccessible ? handleLoginModal() : askToJoin

  return (
    <BoundForm
      form={form}
      namespace={namespace}
      onSubmit={() => onSubmit(application)}
      sx={{ display: 'flex', flexDirection: 'column', gap: 7 }}
    >
      {(canApply || (isBeforeReception && !isAppliedUser)) && (
        <LotteryChoiceList
          {...{ slots, tickets, isBeforeReception, ...limits }}
          onChange={setChoices}
          onLocked={isAccessible ? undefined : askToJoin}
        />
      )}
      {canApply && (
        <PaymentSection
          {...{ ways, payer, fees, originFullNameValue }}
          cardNote={t('registerCreditNote')}
          onPress={gate}
        />
      )}
      <UsageFeeSection fees={fees} />
      <NotesSection note={preSale.note} />
      {canApply && <Consent canSubmit={canSubmit} onPress={gate} />}
      {isAppliedUser && <StepButtons second={{ children: t('back'), onClick: onBack }} />}
      <MembersOnlyNotice
        open={isAskedToJoin}
        onClose={() => setAskedToJoin(false)}
        title={t('membershipRequired')}
        detailText={t('seeDetail')}
        cancelText={t('alreadyPatron')}
        artistId={preSale.artist?.id}
        onDetail={onOpenMembership}
      />
    </BoundForm>
  )
}

function Consent({ canSubmit, onPress }: { canSubmit: boolean; onPress: (event: MouseEvent) => void }) {
  const { sending } = useFormFrame()
  const { handleLoginModal } = useLoginGate()
  return (
    <ConsentForm
      namespace={namespace}
      onTick={handleLoginModal()}
      submit={{ type: 'submit', disabled: !canSubmit, loading: sending, onClick: onPress }}
    />
  )
}
