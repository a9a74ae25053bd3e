import type { TicketShareConfirmFragment } from '#/api/fragments/owned-items.generated'

export type ReceiptCase = ReturnType<typeof receiptCaseOf>

/** Where a link stands for whoever opens it. */
export function receiptCaseOf(link: TicketShareConfirmFragment | null | undefined) {
  if (!link) return 'unknown'
  if (link.userId) return 'received'
  if (link.isExpired) return 'expired'
  if (link.item?.ownedCount) return 'owned'
  return link.formattedExpiredAt ? 'openUntil' : 'open'
}

export const showsTicket = (found: ReceiptCase) => found !== 'unknown' && found !== 'received'

export const canReceive = (found: ReceiptCase) => found === 'open' || found === 'openUntil'
