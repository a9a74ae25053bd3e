import type { ItemSelectBoxFragment } from '#/api/fragments/items.generated'

export type Counted = Pick<
  ItemSelectBoxFragment,
  'issuedNumber' | 'purchasedNumber' | 'pendingPurchaseNumber' | 'usedNumber'
>

/** Tickets that wait for their payment count as sold. What there is none of reads "-". */
export function ticketCounts({ issuedNumber, purchasedNumber, pendingPurchaseNumber, usedNumber }: Counted) {
  const sold = (purchasedNumber ?? 0) + (pendingPurchaseNumber ?? 0)
  return {
    stock: issuedNumber || '-',
    sold: sold || '-',
    used: usedNumber || '-',
    unused: sold ? sold - (usedNumber ?? 0) : '-',
  }
}
