import { PaymentMethod } from '#/api/enumerations/store'
import type { PreSaleLotteryApplicantFragment } from '#/api/fragments/pre-sales.generated'
import type { PillTone } from '#/components/chips/StatusPill'
import { isKnown, waysToPay } from '#/components/payment/waysToPay'
import { isLotteryCancelHidden } from '#/shell/config/tenantTraits'

export type ApplicationAction = 'cancel' | 'pay' | 'openTicket'

interface Look {
  tone: PillTone
  icon: 'check' | 'error' | 'withdrawn'
  /** The chip belongs to the wish that has won: the others read as lost. */
  isWin?: boolean
  /** The totals show, and for a card the card. */
  isBilled?: boolean
  deadline?: 'always' | 'afterError'
  hasVoucher?: boolean
  action?: ApplicationAction
}

/** Each status for a card, and what differs for a way that is paid later. */
const looks = {
  '10_win': { tone: 'primary', icon: 'check', isWin: true, isBilled: true },
  '11_win_paid': { tone: 'primary', icon: 'check', isWin: true, isBilled: true, action: 'openTicket' },
  '20_waiting_payment': {
    tone: 'error',
    icon: 'error',
    isWin: true,
    isBilled: true,
    deadline: 'afterError',
    action: 'pay',
    later: { icon: 'check', deadline: 'always', hasVoucher: true, action: undefined },
  },
  '30_waiting_lottery': { tone: 'secondary', icon: 'check', isBilled: true, action: 'cancel' },
  '40_lose': { tone: 'dim', icon: 'check' },
  '50_invalid': { tone: 'light', icon: 'error' },
  '60_canceled': { tone: 'light', icon: 'withdrawn' },
} satisfies Record<string, Look & { later?: Partial<Look> }>

export type ApplicationStatus = keyof typeof looks
export const applicationStatuses = Object.keys(looks) as ApplicationStatus[]

const lookOf = (status?: string | null): (Look & { later?: Partial<Look> }) | undefined =>
  looks[status as ApplicationStatus]

/** Some steps ask for its status alone. */
type Application = Partial<
  Pick<PreSaleLotteryApplicantFragment, 'status' | 'paymentMethod' | 'isPaymentError'>
>

/** All that an application's status decides. The texts are keys of `lotteryApplicationDetail`. */
export function applicationView(
  { status, paymentMethod, isPaymentError }: Application,
  isCancelHidden = isLotteryCancelHidden(),
) {
  const way = isKnown(paymentMethod) ? paymentMethod : PaymentMethod.CreditCard
  const { isPaidLater } = waysToPay[way]
  const known = lookOf(status)
  const look: Look = { tone: 'light', icon: 'check', ...known, ...(isPaidLater && known?.later) }
  const texts = `${isPaidLater ? 'konbini_' : ''}${status}`
  return {
    tone: look.tone,
    icon: look.icon,
    title: `${texts}_title`,
    description: `${texts}_desc`,
    hasDeadline: look.deadline === 'always' || (look.deadline === 'afterError' && !!isPaymentError),
    hasVoucher: !!look.hasVoucher,
    hasCard: !!look.isBilled && way === PaymentMethod.CreditCard,
    hasTotals: !!look.isBilled,
    action: look.action === 'cancel' && isCancelHidden ? undefined : look.action,
    actionLabel: `${status}_button`,
  }
}

export type ApplicationView = ReturnType<typeof applicationView>

/** The status that one wish of an application shows. */
export function wishStatus(status: string | null | undefined, hasWon: boolean) {
  const look = lookOf(status)
  const shown = look && (hasWon || !look.isWin) ? (status as ApplicationStatus) : '40_lose'
  return { status: shown, tone: looks[shown].tone }
}

/** A canceled application leaves the way free for another. */
export const isApplied = (application?: Application | null) =>
  !!application && application.status !== '60_canceled'
