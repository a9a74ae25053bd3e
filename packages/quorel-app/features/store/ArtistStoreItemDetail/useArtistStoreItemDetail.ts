import { type SyntheticEvent, useDeferredValue, useEffect, useEffectEvent, useState } from 'react'
import { ItemPaymentType } from '#/api/enumerations/items'
import { useLoginGate } from '#/components/login/loginGate'
import { createPageHook } from '#/components/page'
import { useShare } from '#/components/sharing/shareContent'
import { useWalletConnection } from '#/components/wallet/useWalletConnection'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { useStoreSearch } from '../useStoreSearch'
import { orderBill, type PurchaseAction, purchaseState } from './purchaseState'
import { useAddToCart, useOrder } from './useAcquisition'
import { pageName } from './useItemEvents'
import { useStoreItem } from './useStoreItem'

/** What lies over the page. The drawer of variants is named by the button that opened it. */
type Layer = PurchaseAction | 'order' | 'acquire' | 'nftInfo'

export const useArtistStoreItemDetail = createPageHook(() => {
  const { t } = useTranslator('storeItemDetail')
  const { artistId = runtimeConfig.artistId, itemId = '' } = useRouteNavigation().router.query
  const { user: account } = useCurrentUser()
  const { handleLoginModal } = useLoginGate()
  const { showError } = useMessage()
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()

  const [skuId, setSkuId] = useVisitState<string | undefined>('skuId', undefined)
  const [quantity, setQuantity] = useVisitState('quantity', 1)
  const [layer, setLayer] = useState<Layer>()

  const { page, user, point, paymentSource, loadingItemWithSku, refresh } = useStoreItem(itemId, skuId)
  const wallet = useWalletConnection({ isArtist: false, refetch: refresh, connectedText: t('connected') })
  const item = page.data
  const unit = item?.skuSettings?.units?.find(({ id }) => id === skuId)
  const buyer = account && { id: account.uid, hasWallet: !!user?.cryptoWallet?.address }
  const purchase = purchaseState(item ?? {}, unit, buyer)
  // The chosen variant may be gone, and all others with it.
  const lack = purchase.lack ?? (skuId && item && !unit ? 'soldOut' : undefined)
  const firstLine = t(item?.paymentType === ItemPaymentType.Cash ? 'totalItemAmount' : 'totalItemPoints')
  const bill = orderBill(item ?? {}, purchase.price, quantity, firstLine)

  const choice = { artistId, itemId, item, skuId: unit?.id, quantity }
  const { order, ordering, acquire, itemPurchasing } = useOrder(choice)
  const { addToCart, addingToCart } = useAddToCart(choice)

  // What isn't on the first screen waits until that is drawn.
  const drawnId = useDeferredValue(item?.id)
  const related = useStoreSearch(artistId, {
    relatedTo: itemId,
    skip: !runtimeConfig.modules.store || !drawnId,
  })
  const reportView = useEffectEvent(() =>
    analytics?.track('view_item', { currency: 'JPY', value: item?.price, items: related.reported() }),
  )
  useEffect(() => {
    if (drawnId && analytics) reportView()
  }, [drawnId, analytics])

  // A sheet tells of its end once it has gone, when another layer may be open already.
  const close = (...layers: Layer[]) => setLayer((open) => (open && layers.includes(open) ? undefined : open))

  const buyNow = handleLoginModal(() =>
    setLayer(purchase.needsUnit ? 'buyNow' : purchase.price ? 'order' : 'acquire'),
  )

  function onPurchase(action: PurchaseAction, event: SyntheticEvent) {
    if (action === 'buyNow') buyNow(event)
    else if (purchase.needsUnit) setLayer('cart')
    else void addToCart()
  }

  const sharePage = useShare(generatePath(routes.ArtistStoreItemDetail, { artistId, itemId }))
  async function onClickShare() {
    const shared = { artistId, itemId, name: pageName }
    const title = item?.title ?? ''
    track('click_share', shared)
    try {
      await sharePage({ title, text: item?.description ?? '' })
      track('click_shareMethod', shared)
    } catch (error) {
      showError(error)
    }
  }

  return {
    state: {
      artistId,
      page,
      user,
      point,
      paymentSource,
      unit,
      quantity,
      purchase,
      lack,
      bill,
      layer,
      related,
      wallet,
      addingToCart,
      loadingItemWithSku,
      ordering,
      itemPurchasing,
    },
    actions: {
      onSelectUnit: setSkuId,
      onChangeQuantity: setQuantity,
      onPurchase,
      onClickShare,
      onOpenNftInfo: () => setLayer('nftInfo'),
      onClose: close,
      onPurchaseItem: async (onDone: () => void) =>
        lack ||
        order(bill.total, () => {
          setQuantity(1)
          onDone()
        }),
      async onAcquire() {
        if (lack || (await acquire())) close('acquire')
      },
      onCancelAcquire() {
        if (itemPurchasing || layer !== 'acquire') return
        track('click_cancel', { itemId, artistId, type: 'modal', name: 'itemDetailConfirm' })
        close('acquire')
      },
    },
  }
})
