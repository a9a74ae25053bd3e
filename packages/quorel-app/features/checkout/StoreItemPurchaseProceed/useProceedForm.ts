import { PaymentMethod } from '#/api/enumerations/store'
import { checkoutBill } from '#/components/orders/checkoutBill'
import { type PaymentValues, paymentRules } from '#/components/payment/paymentFields'
import { formatInJapan } from '#/i18n/japanTime'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { now, useMoments } from '#/shell/data/clock'
import type { StoreProceed } from '#/shell/device/preferences'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { checkoutObstacles, exceedsItemCount, storedName } from '../checkoutRules'
import { checkPurchaseLimitPerPickup, slotInForce, slotsOf, summarizeMyPickups } from '../pickupSlots'
import type { Checkout } from '../readCheckout'

interface Values extends PaymentValues {
  /** The start of a slot for each collection that has some, empty while none is chosen. */
  receiptDateTimes: { collectionId: string; pickupTime: string }[]
}

const label = (name: string) => translateLabel(`storeItemPurchaseProceed.${name}`)

const storeItemPurchaseProceedSchema: SchemaBuilder = (joi) => ({
  ...paymentRules(joi),
  receiptDateTimes: joi
    .array()
    .items(
      joi
        .object({ collectionId: joi.string(), pickupTime: joi.string().label(label('receiptDateTime')) })
        .optional(),
    ),
})

const toChoices = ({ way, fullName, receiptDateTimes }: Values): StoreProceed => ({
  purchaseType: storedName(way),
  fullName,
  pickupTimes: receiptDateTimes.map(({ collectionId, pickupTime }) => ({
    collectionId,
    pickupTime: formatInJapan(Number(pickupTime), 'YYYY-MM-DDTHH:mm:ss[+09:00]'),
  })),
})

/** The choices of the step, and what follows from them. */
export function useProceedForm(checkout: Checkout, onProceed: (choices: StoreProceed) => Promise<void>) {
  const { cart, cartItems, cartItemsByCollection: groups, user } = checkout
  // The ways to the card and to the address lead back here.
  const [chosen, setChosen] = useVisitState<Partial<Record<string, number>>>('pickups', {})
  useMoments(
    groups.flatMap((group) => slotsOf(group.eventCollection).flatMap((slot) => [slot.start, slot.closing])),
  )

  const myPickupUsers = summarizeMyPickups(groups)
  const pickups = groups.flatMap(({ collection, eventCollection: plan, items }) => {
    if (!collection || !plan || !slotsOf(plan).length) return []
    const start = slotInForce(plan, chosen[collection.id], now())
    const fits = (time: number | undefined) => checkPurchaseLimitPerPickup(plan, items, myPickupUsers, time)
    const choose = (time: number) => setChosen({ ...chosen, [collection.id]: time })
    return { collection, plan, start, fits, choose }
  })

  const form = useValidatedForm<Values>({
    schema: storeItemPurchaseProceedSchema,
    values: {
      way: checkout.ways[0] ?? PaymentMethod.CreditCard,
      fullName: user?.fullName ?? '',
      receiptDateTimes: pickups.map(({ collection, start }) => ({
        collectionId: collection.id,
        pickupTime: String(start ?? ''),
      })),
    },
    labels: 'storeItemPurchaseProceed',
    keptAs: 'choices',
  })
  const [way, fullName] = form.watch(['way', 'fullName'])
  const bill = checkoutBill(cart, cart.totalPrice, way)
  const obstacles = checkoutObstacles(checkout, bill, fullName)

  return {
    form,
    bill,
    pickups,
    exceededItemCount: cartItems.some(exceedsItemCount),
    isPickupAsked: !!form.formState.errors.receiptDateTimes,
    canProceed: !obstacles.length && pickups.every(({ fits, start }) => fits(start)),
    submit: (values: Values) => onProceed(toChoices(values)),
  }
}

export type Pickup = ReturnType<typeof useProceedForm>['pickups'][number]
