import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { useState } from 'react'
import { PreSaleStatus, PreSaleType } from '#/api/enumerations/pre-sales'
import type { FirstComeFirstServedDetailForGuestFragment } from '#/api/fragments/pre-sales.generated'
import { Label } from '#/components/chips/Label'
import { ConsentForm } from '#/components/forms/ConsentForm'
import { BoundForm, useFormFrame } from '#/components/forms/Form'
import { SectionBox } from '#/components/layout/boxes'
import { useLoginGate } from '#/components/login/loginGate'
import { isKnown, type Payer, paymentMethods } from '#/components/payment/waysToPay'
import { useTranslator } from '#/i18n/useTranslator'
import { useMoments } from '#/shell/data/clock'
import type { PreSaleApplicationInput } from '#/shell/device/preferences'
import { PaymentSection, type PaymentSectionProps } from '../form/PaymentSection'
import { type Mark, TicketPicker } from '../form/TicketPicker'
import { TicketSlot } from '../form/TicketSlot'
import { NotesSection, UsageFeeSection } from '../form/termsSections'
import { useApplicationForm } from '../form/useApplicationForm'
import { type Choice, type Chosen, fitChoice, type Ticket, type Unit } from '../tickets'
import { availabilityOf, type ResalableTicket, ticketResalePeriodOf } from './availability'

export type Sale = FirstComeFirstServedDetailForGuestFragment

const namespace = 'firstComeFirstServedDetail'

interface Props extends Pick<PaymentSectionProps, 'fees' | 'originFullNameValue'> {
  preSale: Sale
  /** What the slot starts with. */
  choice?: Choice
  payer: Payer
  onPickTicket: (ticket: Ticket) => void
  onSubmit: (application: PreSaleApplicationInput, chosen: Chosen) => Promise<void>
}

export function FirstComeFirstServedForm({
  preSale,
  choice,
  payer,
  onPickTicket,
  onSubmit,
  ...payment
}: Props) {
  const { t } = useTranslator(namespace)
  const [slot, setSlot] = useState(choice)
  const [isPicking, setPicking] = useState(false)
  const { id: preSaleId, preSaleStatus: status } = preSale
  const tickets = preSale.items ?? []
  const limit = preSale.firstComeFirstServed?.purchasableCount
  const isAccepting = status === PreSaleStatus.Accepting
  const chosen = isAccepting ? fitChoice(slot, tickets, limit) : undefined
  const ways = preSale.paymentMethods?.length ? preSale.paymentMethods.filter(isKnown) : paymentMethods
  const { form, application, canSubmit } = useApplicationForm({
    kind: PreSaleType.FirstComeFirstServed,
    namespace,
    preSaleId,
    ways,
    payer,
    chosen: chosen ? [chosen] : [],
  })
  useMoments(tickets.flatMap(ticketResalePeriodOf))

  function markOf(ticket: ResalableTicket, unit?: Unit): Mark {
    const { disabled, resalePath, ...stock } = availabilityOf(ticket, unit)
    const link = resalePath ? { href: resalePath, label: t('toResale') } : undefined
    return { disabled, link, note: <StockLabel {...stock} /> }
  }

  return (
    <BoundForm
      form={form}
      namespace={namespace}
      onSubmit={() => chosen && onSubmit(application, chosen)}
      sx={{ display: 'flex', flexDirection: 'column', gap: 7 }}
    >
      {status !== PreSaleStatus.Expired && (
        <SectionBox aria-label={t('selectTicketDetails')}>
          <Typography variant="h4" component="h2" sx={{ mb: 3 }}>
            {t('selectTicketDetails')}
          </Typography>
          <TicketSlot chosen={chosen} onOpen={() => setPicking(true)} onClear={() => setSlot(undefined)} />
          <TicketPicker
            {...{ tickets, limit, markOf, onPickTicket }}
            open={isPicking}
            isBeforeReception={status === PreSaleStatus.BeforeReceiption}
            onClose={() => setPicking(false)}
            onSubmit={setSlot}
          />
        </SectionBox>
      )}
      {isAccepting && <PaymentSection {...{ ways, payer }} {...payment} />}
      <UsageFeeSection fees={payment.fees} />
      <NotesSection note={preSale.note} />
      {isAccepting && <Consent canSubmit={canSubmit} />}
    </BoundForm>
  )
}

function Consent({ canSubmit }: { canSubmit: boolean }) {
  const { sending } = useFormFrame()
  const { handleLoginModal } = useLoginGate()
  // A guest may buy; only somebody without any account is asked to log in.
  const onClick = handleLoginModal(undefined, true)
  return (
    <ConsentForm
      namespace={namespace}
      submit={{ type: 'submit', disabled: !canSubmit, loading: sending, onClick }}
    />
  )
}

const stockColors = { onSale: 'inherit', fewLeft: 'error.text', soldOut: 'text.disabled' }

function StockLabel({ stock, hasResale }: Pick<ReturnType<typeof availabilityOf>, 'stock' | 'hasResale'>) {
  const { t } = useTranslator(namespace)
  return (
    <Stack sx={{ alignItems: 'flex-end', gap: 1, flexShrink: 0 }}>
      <Typography variant="subtitle2" component="span" sx={{ color: stockColors[stock] }}>
        {t(stock)}
      </Typography>
      {hasResale && <Label sx={{ border: 1, color: 'primary.main' }}>{t('resaleAvailable')}</Label>}
    </Stack>
  )
}
