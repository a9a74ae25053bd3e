interface Link {
  userId?: string | null
  isExpired?: boolean | null
  formattedExpiredAt?: string | null
  item?: { ownedCount?: number | null } | null
}

export type ReceiptCase = ReturnType<typeof receiptCaseOf>

/** Where a link stands for whoever opens it. */
export function receiptCaseOf(link: Link | null | undefined) {
  if (!link) return 'unknown'
  if (link.userId) return 'received'
  if (link.isExpired) return 'expired'
  if (link.item?.ownedCount) return 'owned'
  return link.formattedExpiredAt ? 'openUntil' : 'open'
}

export const showsTicket = (found: ReceiptCase) => found !== 'unknown' && found !== 'received'

export const canReceive = (found: ReceiptCase) => found === 'open' || found === 'openUntil'
