import { createPageHook } from '#/components/page'
import { packEntry, packIds } from '#/components/points/pointPack'
import { usePackFlow } from '#/components/points/usePackFlow'
import { usePointPacks } from '#/components/points/usePointPacks'
import { itemsOf } from '#/shell/data/connection'
import { useAnalytics, useTrackViewItem } from '#/shell/services/analytics'

const pageName = 'prepaidPointCharge'

export const usePrepaidPointCharge = createPageHook(() => {
  const { analytics } = useAnalytics()
  const offer = usePointPacks()
  useTrackViewItem(offer.packs.data, (data) => itemsOf(data.purchasablePrepaidPoints).map(packEntry))

  const flow = usePackFlow({
    pageName,
    afterFailure: 'close',
    onChosen: (pack) => analytics?.track('click_point', { ...packIds(pack), name: pageName }),
    onDismissed: (pack) =>
      analytics?.track('click_cancel', { ...packIds(pack), type: 'modal', name: 'purchasePoint' }),
  })

  return { state: { offer, flow }, actions: { onChoosePack: flow.choose } }
})
