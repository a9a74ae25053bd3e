import { ItemType, SalesStatus } from '#/api/enumerations/items'
import type { SkuTagFragment, StoreItemDetailGuestFragment } from '#/api/fragments/items.generated'
import { createBill, feeLine, moneyUnitOf } from '#/components/billing/bill'
import { getSkuAwarePrice } from '#/components/items/sku'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

/** Nothing is known of it until it has come. */
export type SoldItem = Partial<StoreItemDetailGuestFragment>
export type Unit = SkuTagFragment

/** Whoever has an account, a guest too. */
export interface Buyer {
  id: string
  hasWallet: boolean
}

export type PurchaseAction = 'cart' | 'buyNow'

type Label = 'purchaseNow' | 'openAcquire' | 'purchased' | 'earned' | 'stopSelling' | 'soldOut' | 'addToCart'

/** Without an action the button only says why nothing can be done. */
export interface PurchaseButton {
  label: Label
  action?: PurchaseAction
}

const defaultMaximum = 10

const left = (total: number, { purchasedNumber, pendingPurchaseNumber }: SoldItem | Unit) =>
  Math.max(0, total - (purchasedNumber ?? 0) - (pendingPurchaseNumber ?? 0))

/** Null for a variant without a stock of its own, which follows the item's. */
export const unitRemainder = (unit: Unit) => (unit.stock ? left(unit.stock, unit) : null)

function stockOf(item: SoldItem, unit?: Unit) {
  if (!item.issuedNumber) return { remaining: null, isItemSoldOut: false, isSoldOut: false }
  const remaining = left(item.issuedNumber, item)
  const isUnitSoldOut = !!unit && !item.isResaleAvailable && unitRemainder(unit) === 0
  return { remaining, isItemSoldOut: !remaining, isSoldOut: !remaining || isUnitSoldOut }
}

function limitsOf(item: SoldItem, user?: Buyer | null) {
  const listed = item.purchasableUsers?.filter((entry) => !!user && entry?.userId === user.id) ?? []
  const allowance = listed.reduce((sum, entry) => sum + (entry?.purchasableCount ?? 0), 0)
  const limits = [item.purchaseLimitByUser ?? 0, allowance].filter((limit) => limit > 0)
  const limitByUser = limits.length ? Math.min(...limits) : 0
  const { lottery, firstComeFirstServed } = item.preSale ?? {}
  return {
    isRestricted: !!item.purchasableUsers?.length && !listed.length,
    limitByUser,
    maximum:
      lottery?.purchasableCount ||
      firstComeFirstServed?.purchasableCount ||
      item.purchaseLimitPerOrder ||
      limitByUser ||
      defaultMaximum,
  }
}

/** What this user can do with the item and the chosen variant of it. Bar, drawer and notice only draw the answer. */
export function purchaseState(
  item: SoldItem,
  unit: Unit | undefined,
  user: Buyer | null | undefined,
  hasCart = runtimeConfig.modules.cart,
) {
  // Left to itself the item would name its first variant.
  const { price } = getSkuAwarePrice({ price: item.price ?? null, sku: unit })
  const { remaining, isItemSoldOut, isSoldOut } = stockOf(item, unit)
  const { isRestricted, limitByUser, maximum } = limitsOf(item, user)
  const isStopped = item.salesStatus === SalesStatus.Stopped
  const needsWallet = !!user && !!item.nft?.chains && !user.hasWallet
  const hasAll = !!item.purchaseLimitByUser && item.purchaseLimitByUser <= (item.purchasedByPointNumber ?? 0)
  const heldLabel = price ? 'purchased' : 'earned'
  const resale = item.isResaleAvailable ? 'open' : item.willResaleAvailable ? 'announced' : null

  const obstacles: [boolean, Label][] = [
    [needsWallet, 'purchaseNow'],
    [hasAll, heldLabel],
    [isStopped, 'stopSelling'],
    [isItemSoldOut && !item.isResaleEnable, 'soldOut'],
  ]
  const obstacle = obstacles.find(([holds]) => holds)?.[1]

  function buttons(): PurchaseButton[] {
    if (isStopped) return [{ label: hasAll ? heldLabel : 'stopSelling' }]
    if (isSoldOut) return [{ label: 'soldOut' }]
    const cart: PurchaseButton = { label: 'addToCart', action: 'cart' }
    const buyNow: PurchaseButton = {
      label: obstacle ?? (price ? 'purchaseNow' : 'openAcquire'),
      action: 'buyNow',
    }
    if (!hasCart || !price) return [buyNow]
    // The time of a pick-up is chosen in the checkout.
    return item.collection?.isEventPickup ? [cart] : [cart, buyNow]
  }

  function notice() {
    if (item.preSale) return null
    if (isStopped) return 'stopped'
    return isRestricted ? 'restricted' : resale && 'resale'
  }

  function bar() {
    if (isRestricted) return null
    if (resale) return notice() === 'resale' ? 'resale' : null
    return item.preSale ? 'preSale' : 'purchase'
  }

  const needsUnit = !unit && !!item.skuSettings?.units?.length
  const lacks = [
    needsUnit && 'types',
    needsWallet && 'nftConnectTitle',
    isRestricted && 'forLimitedOnly',
    hasAll && heldLabel,
    isStopped && 'stopSelling',
    isSoldOut && 'soldOut',
  ] as const

  return {
    price,
    moneyUnit: moneyUnitOf(item.paymentType),
    buttons: buttons(),
    /** Neither the buttons nor the variants can be pressed. */
    disabled: !!obstacle,
    needsUnit,
    /** What keeps the choice from being ordered as it stands: the key of a text. */
    lack: lacks.find((lack) => !!lack) || undefined,
    needsWallet,
    maximum,
    limitByUser,
    remaining,
    isSoldOut,
    isStopped,
    resale,
    notice: notice(),
    bar: bar(),
  } as const
}

export type PurchaseState = ReturnType<typeof purchaseState>

/** The one button of the drawer that `action` opened. */
export function drawerButton({ isSoldOut, buttons }: PurchaseState, action?: PurchaseAction): PurchaseButton {
  if (isSoldOut) return { label: 'soldOut' }
  // A priced variant of a free item may turn out to be sold through the cart alone.
  const canBuyNow = action === 'buyNow' && buttons.some((button) => button.action === action)
  return canBuyNow ? { label: 'purchaseNow', action } : { label: 'addToCart', action: 'cart' }
}

/** What so many of the item cost when they are bought at once. */
export const orderBill = (item: SoldItem, price: number, quantity: number, label: string) =>
  createBill(moneyUnitOf(item.paymentType), [
    { label, amount: price * quantity },
    ...(item.fees?.collections ?? []).map((fee) => fee && feeLine(fee, quantity)),
    item.type === ItemType.Merch && item.fees?.shipping && feeLine(item.fees.shipping),
  ])
