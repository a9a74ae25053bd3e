import { useApolloClient, useQuery } from '@apollo/client/react'
import { useRef, useState } from 'react'
import { PrepaidPointBalanceDocument } from '#/api/operations/payments.generated'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isChargeFailure, showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import { currentPlatform, type Platform } from '#/shell/device/platform'
import { routes } from '#/shell/navigation/routes'
import { useAnalytics } from '#/shell/services/analytics'
import { reportError } from '#/shell/services/crashReporting'
import { type PurchaseService, purchaseInAppProduct } from '#/shell/services/purchases'
import { generateRandomHashId } from '#/shell/services/transactionId'
import { useCurrentUser } from '#/shell/session/session'
import { type PointPack, packEntry } from './pointPack'
import { ChargePrepaidPointDocument } from './points.generated'

/** A press while a purchase runs does nothing. A failure has been shown when `onFailed` is called. */
type Purchase = (pack: PointPack, then: { onBought: () => void; onFailed?: () => void }) => Promise<void>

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

function useCardPurchase(report: Report) {
  const pressed = useRef(new Map<string, PointPack>())
  const { charge, busy } = useCharge(ChargePrepaidPointDocument, {
    keyed: true,
    history: routes.PointOrders,
    afterwards: (_, { inputs }) => report(pressed.current.get(inputs.purchasablePrepaidPointId)!),
  })

  const purchase: Purchase = async (pack, { onBought, onFailed }) => {
    pressed.current.set(pack.id, pack)
    const inputs = { prepaidPointId: pack.prepaidPointId ?? '', purchasablePrepaidPointId: pack.id }
    const result = await charge({ inputs }, onBought)
    showChargeFailure(result)
    if (isChargeFailure(result)) onFailed?.()
  }

  return { purchase, chargeLoading: busy }
}

function useStorePurchase(report: Report, platform: Platform, service?: PurchaseService) {
  const { t } = useTranslator('prepaidPointCharge')
  const { showError } = useMessage()
  const { user } = useCurrentUser()
  const client = useApolloClient()
  const awaitCredit = useCreditPolling()
  const { run, busy } = useOneAtATime()

  const purchase: Purchase = (pack, { onBought, onFailed }) =>
    run(async () => {
      const before = client.readQuery({ query: PrepaidPointBalanceDocument })?.prepaidPointBalance?.balance
      const apiKey = { ...runtimeConfig.revenueCatApiKey, web: '' }[platform]
      try {
        await purchaseInAppProduct(pack.metadata?.id ?? '', apiKey, user?.uid ?? '', false, t, service)
      } catch (error) {
        showError(error)
        return onFailed?.()
      }
      awaitCredit({ before: before ?? 0 })
      report(pack).catch((error) => reportError(error, 'usePrepaidPointPurchase'))
      onBought()
    })

  return { purchase, chargeLoading: busy }
}

/** The service credits a store purchase by itself, some time later: the balance is asked for until it has moved. */
function useCreditPolling() {
  const [awaited, setAwaited] = useState<{ before: number }>()
  const { data } = useQuery(PrepaidPointBalanceDocument, { skip: !awaited, pollInterval: awaited ? 2000 : 0 })
  const balance = data?.prepaidPointBalance?.balance
  if (awaited && typeof balance === 'number' && balance !== awaited.before) setAwaited(undefined)
  return setAwaited
}
