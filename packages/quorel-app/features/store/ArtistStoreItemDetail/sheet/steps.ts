import type { PaymentCreateDetailFragment } from '#/api/fragments/users.generated'
import type { Bill } from '#/components/billing/bill'
import type { ArtistStoreItemDetailQuery } from '../ArtistStoreItemDetail.generated'
import type { PurchaseState, Unit } from '../purchaseState'
import type { ShownItem } from '../useStoreItem'

export type PurchaseStep =
  'ITEM_DETAIL' | 'USER_INFO' | 'DELIVERY_INFO' | 'PAYMENT_CREATE' | 'SMS_VERIFICATION' | 'COMPLETION'

/** The order that the sheet is about. */
export interface Order {
  item: ShownItem
  sku?: Unit
  /** Of one piece. */
  price: number
  quantity: number
  bill: Bill
  /** Why it can't be ordered: the key of a text. */
  lack?: PurchaseState['lack']
  user?: ArtistStoreItemDetailQuery['user']
  balance: number
  paymentSource?: PaymentCreateDetailFragment | null
  /** The order has been sent and its answer is still to come. */
  ordering: boolean
  /** Tells of a failure itself. */
  onPurchaseItem: (onDone: () => void) => Promise<unknown>
  onOpenPointPurchaseDrawer: () => void
  onClose: () => void
}

export interface StepProps extends Order {
  onNextStep: (step: PurchaseStep) => void
  /** Returns to the confirmation. */
  onBack: () => void
}
