import { usePagedList } from '#/shell/data/usePagedList'
import { currentPlatform } from '#/shell/device/platform'
import { PurchasablePrepaidPointsDocument } from './points.generated'

/** The packs on sale on this platform, with the balance and whether a card could pay for them. */
export function usePointPacks() {
  const packs = usePagedList({
    query: PurchasablePrepaidPointsDocument,
    variables: { platform: currentPlatform() },
    list: (data) => data.purchasablePrepaidPoints,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
  })
  const { prepaidPointBalance, paymentSource } = packs.data ?? {}
  return {
    packs,
    point: packs.data ? (prepaidPointBalance?.balance ?? 0) : null,
    isCardRegistered: !!paymentSource?.last4,
  }
}

export type PointPacks = ReturnType<typeof usePointPacks>
