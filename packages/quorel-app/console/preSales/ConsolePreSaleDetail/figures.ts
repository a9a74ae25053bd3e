import { PreSaleStatus, PreSaleType } from '#/api/enumerations/pre-sales'
import type { ConsolePreSaleItemSelectedBoxFragment } from '#/api/fragments/items.generated'
import type { ConsolePreSaleDetailFragment } from '#/api/fragments/pre-sales.generated'
import type { ApplicantCounts } from '#/schema/types.generated'

/** `label` is the key of a text; `count` is null while it isn't decided yet. */
type FigureRow = [depth: 0 | 1 | 2, label: string, count: number | null]

const countsOf = (counts?: ApplicantCounts | null) => ({
  applied: counts?.appliedCount ?? 0,
  paid: counts?.purchasedCount ?? 0,
  failed: counts?.failedCount ?? 0,
  unpaid: counts?.unpaidCount ?? 0,
})

/** The groups of a pre-sale's figures: applicants and winners, or buyers alone. */
export function applicantFigures({
  type,
  preSaleStatus,
  ...preSale
}: ConsolePreSaleDetailFragment): FigureRow[][] {
  if (preSaleStatus === PreSaleStatus.BeforeReceiption) return []
  const isLottery = type === PreSaleType.Lottery
  const counted = (isLottery ? preSale.lottery : preSale.firstComeFirstServed)?.applicantAggregation
  const [card, konbini] = [countsOf(counted?.creditCard), countsOf(counted?.konbini)]
  const [byCard, byKonbini] = [card.paid + card.failed, konbini.paid + konbini.unpaid]
  const buyers: FigureRow[] = [
    [0, isLottery ? 'winnersCount' : 'purchaseCount', byCard + byKonbini],
    [1, 'credit_card', byCard],
    [2, 'purchased', card.paid],
    [2, 'failed', card.failed],
    [1, 'konbini', byKonbini],
    [2, 'purchased', konbini.paid],
    [2, 'notPurchased', konbini.unpaid],
  ]
  if (!isLottery) return [buyers.filter(([, label]) => label !== 'failed')]
  const isOpen = preSaleStatus === PreSaleStatus.Accepting
  return [
    [
      [0, 'applicantsCount', card.applied + konbini.applied],
      [1, 'credit_card', card.applied],
      [1, 'konbini', konbini.applied],
    ],
    buyers.map(([depth, label, count]) => [depth, label, isOpen ? null : count]),
  ]
}

/** How many of a ticket are bought, and its usage: once, or for each day of a through ticket. */
export function ticketFigures(ticket: ConsolePreSaleItemSelectedBoxFragment) {
  const bought = (ticket.purchasedNumber ?? 0) + (ticket.pendingPurchaseNumber ?? 0)
  const days = ticket.metadata?.ticket?.throughTicket?.map(({ name }, index) => {
    const used = ticket.throughTicketUsedNumbers?.[index]?.usedNumber ?? 0
    return { name: name ?? '', used, unused: bought - used }
  })
  const { usedCount, unusedCount } = ticket.ticketUsage ?? {}
  return {
    bought,
    usage: days?.length ? days : [{ name: null, used: usedCount ?? 0, unused: unusedCount ?? 0 }],
  }
}
