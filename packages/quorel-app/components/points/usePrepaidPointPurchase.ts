import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { PrepaidPointBalanceDocument } from '#/api/operations/balance.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { settleOpen } from '#/shell/data/charges'
import { findOwn } from '#/shell/data/claims'
import { earliestNow, now } from '#/shell/data/clock'
import { itemsOf } from '#/shell/data/connection'
import { whenUserGoes } from '#/shell/data/formerUser'
import { PriceChange } from '#/shell/data/priceChange'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import {
  finalOutcome,
  isChargeFailure,
  notPaidAgain,
  showChargeFailure,
  tellElsewhere,
} from '#/shell/data/showChargeFailure'
import { type ChargeOutcome, useCharge } from '#/shell/data/useCharge'
import { currentPlatform, type Platform } from '#/shell/device/platform'
import { routes } from '#/shell/navigation/routes'
import { useAnalytics } from '#/shell/services/analytics'
import { type PurchaseService, purchaseInAppProduct } from '#/shell/services/purchases'
import { generateRandomHashId } from '#/shell/services/transactionId'
import { useCurrentUser } from '#/shell/session/session'
import { shownSession } from '#/shell/session/shownSession'
import { askMovements } from './movements'
import { type PointPack, packEntry } from './pointPack'
import { ChargePrepaidPointDocument, PurchasablePrepaidPointsDocument } from './points.generated'

interface Endings {
  onBought: () => void
  /** The failure has been shown. `news` is the pack as it is sold by now, where that was the reason. */
  onFailed?: (news?: PointPack) => void
}

/** A press while a purchase runs does nothing. */
type Purchase = (pack: PointPack, endings: Endings) => Promise<void>

interface Options {
  /** The screen's name in the events. */
  pageName: string
  platform?: Platform
  service?: PurchaseService
}

/** The one way to buy points: by card in a browser, in the phone's store elsewhere. */
export function usePrepaidPointPurchase({ pageName, platform = currentPlatform(), service }: Options) {
  const { analytics } = useAnalytics()

  async function report(pack: PointPack) {
    const { id, prepaidPointId, metadata } = pack
    const named =
      platform === 'web'
        ? { item_id: metadata?.id, item_name: prepaidPointId, platform: metadata?.platform }
        : { id, name: prepaidPointId, platform }
    await analytics?.track('click_purchase', { ...named, pageName })
    await analytics?.ecommerce({
      transaction_id: generateRandomHashId(),
      currency: 'JPY',
      type: 'credit_card',
      items: [packEntry(pack)],
    })
  }

  const byCard = useCardPurchase(report)
  const inStore = useStorePurchase(report, platform, service)
  return { ...(platform === 'web' ? byCard : inStore), needsCard: platform === 'web' }
}

type Report = (pack: PointPack) => Promise<void>

async function findPack(ask: Ask, id: string, cursor?: string): Promise<PointPack | undefined> {
  const { purchasablePrepaidPoints: packs } = await ask(PurchasablePrepaidPointsDocument, {
    platform: currentPlatform(),
    pageInput: { cursor },
  })
  const found = itemsOf(packs).find((pack) => pack.id === id)
  const { hasNextPage, endCursor } = packs?.pageInfo ?? {}
  const goesOn = !found && hasNextPage && endCursor && endCursor !== cursor
  return goesOn ? findPack(ask, id, endCursor) : found
}

/** Not of a press that only came while another ran. */
const hasFailed = (result: ChargeOutcome<unknown>): result is Exclude<typeof result, { outcome: 'done' }> =>
  isChargeFailure(result) || ('error' in result && result.error === notPaidAgain)

function useCardPurchase(report: Report) {
  const pressed = useRef(new Map<string, PointPack>())
  const news = useRef<PointPack>(undefined)
  const packOf = (inputs: { purchasablePrepaidPointId: string }) =>
    pressed.current.get(inputs.purchasablePrepaidPointId)
  const { charge, busy } = useCharge(ChargePrepaidPointDocument, {
    keyed: true,
    history: routes.PointOrders,
    cost: ({ inputs }) => ({ unit: 'yen', amount: packOf(inputs)?.price ?? 0 }),
    async prepare({ inputs }, ask) {
      const shown = packOf(inputs)
      const now = await findPack(ask, inputs.purchasablePrepaidPointId)
      if (!now || (now.price === shown?.price && now.points === shown?.points)) return
      news.current = now
      throw new PriceChange()
    },
    recover: async ({ inputs }, ask, sent) =>
      sent.ownOf(await askMovements(ask, packOf(inputs)?.points ?? 0)),
    afterwards: (_, { inputs }) => report(packOf(inputs)!),
  })

  const purchase: Purchase = async (pack, { onBought, onFailed }) => {
    pressed.current.set(pack.id, pack)
    const inputs = { prepaidPointId: pack.prepaidPointId ?? '', purchasablePrepaidPointId: pack.id }
    const result = await charge({ inputs }, onBought)
    showChargeFailure(result)
    if (hasFailed(result)) onFailed?.(result.error instanceof PriceChange ? news.current : undefined)
  }

  return { purchase, chargeLoading: busy }
}

function useStorePurchase(report: Report, platform: Platform, service?: PurchaseService) {
  const { t } = useTranslator('prepaidPointCharge')
  const { user } = useCurrentUser()
  const client = useApolloClient()

  const notice = { text: t('common:chargedMeanwhile'), path: routes.PointOrders }
  const askBalance = async () =>
    (await askerOf(client)(PrepaidPointBalanceDocument)).prepaidPointBalance?.balance
  const before = useRef<ReturnType<typeof askBalance>>(undefined)

  const step = {
    name: 'purchasePointsInStore',
    async run({ pack }: { pack: PointPack }) {
      const from = earliestNow()
      before.current = askBalance().catch(() => undefined)
      const apiKey = { ...runtimeConfig.revenueCatApiKey, web: '' }[platform]
      await purchaseInAppProduct(pack.metadata?.id ?? '', apiKey, user?.uid ?? '', false, t, service)
      paid.push({ points: pack.points, from, to: now() + creditPatience })
    },
  }
  const { charge, busy } = useCharge(step, {
    keyed: false,
    history: routes.PointOrders,
    cost: ({ pack }) => ({ unit: 'yen', amount: pack.price ?? 0 }),
    recover: ({ pack }, ask, { since }) => isCredited(ask, pack, since),
    elsewhere: () => notice,
    afterwards(_, { pack }) {
      void before.current?.then((balance) => followCredit(pack, balance))
      return report(pack)
    },
  })

  /** Keeps the balance up to date until the points are in it. Others may come, or be spent, before them. */
  function followCredit(pack: PointPack, before?: number | null) {
    const own = paid.at(-1)
    let known = before ?? 0
    let hasRisen = false
    return awaitCredit(async () => {
      // Asked first, so that the balance counts what this finds.
      const isOwn = !isInRow() || (await isCredited(askerOf(client, true), pack, own!.from, own))
      const balance = (await askBalance()) ?? 0
      hasRisen ||= balance > known
      known = balance
      return hasRisen && isOwn
    })
  }

  /** After a silence of the store, its points alone say that they were paid for. */
  async function lookOutFor(pack: PointPack, pressedAt: number) {
    const hasCome = await awaitCredit(() => isCredited(askerOf(client, true), pack, pressedAt))
    if (!hasCome || !settleOpen({ operation: step.name, variables: { pack } })) return
    void askBalance().catch(() => undefined)
    tellElsewhere(notice)
  }

  const purchase: Purchase = async (pack, { onBought, onFailed }) => {
    const pressedAt = earliestNow()
    const result = await charge({ pack }, onBought)
    showChargeFailure(result)
    if (hasFailed(result)) onFailed?.()
    void finalOutcome(result).then(({ outcome }) => {
      if (outcome === 'unknown') void lookOutFor(pack, pressedAt)
    })
  }

  return { purchase, chargeLoading: busy }
}

// The service credits a store purchase by itself, some time later.
const paid: { points: number | null; from: number; to: number }[] = []
whenUserGoes(() => void paid.splice(0))
const isInRow = () => paid.filter(({ to }) => to > now()).length > 1

/** A credit tells of this purchase once those that came before it have theirs. */
const isCredited = async (ask: Ask, { points }: PointPack, since: number, own?: (typeof paid)[number]) =>
  !!findOwn(
    await askMovements(ask, points ?? 0),
    since,
    paid.filter((pack) => pack.points === points && pack !== own),
    Number.POSITIVE_INFINITY,
  )

const creditPause = 2000
const creditPatience = 10 * 60_000

/** Whoever sees the old balance pays again. True once the points have come. */
async function awaitCredit(hasCome: () => Promise<boolean>) {
  const buyer = shownSession.user?.uid
  const end = performance.now() + creditPatience
  while (performance.now() < end) {
    await new Promise((resolve) => setTimeout(resolve, creditPause))
    if (shownSession.user?.uid !== buyer) return false
    if (await hasCome().catch(() => false)) return true
  }
  return false
}
