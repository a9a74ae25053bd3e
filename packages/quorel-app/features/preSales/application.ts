import { useEffect, useState } from 'react'
import { fromSkuUrlId } from '#/components/items/sku'
import { getPreSaleApplication, type PreSaleApplicationInput } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { Choice } from './tickets'

/** An empty slot is no choice. */
export const choicesOf = (application: PreSaleApplicationInput | null): Choice[] =>
  (application?.choices ?? [])
    .map((choice, index) => ({ ...choice, count: application?.purchaseCountChoices?.[index]?.count ?? 0 }))
    .filter(({ itemId }) => itemId)

/** The saved application as the page found it: undefined until read, null unless it is of the route's sale. */
export function useSavedApplication() {
  const { preSaleId } = useRouteNavigation().router.query
  const [saved, setSaved] = useState<PreSaleApplicationInput | null>()
  useEffect(() => {
    void getPreSaleApplication().then((found) => setSaved(found?.preSaleId === preSaleId ? found : null))
  }, [preSaleId])
  return saved
}

/** What a sale's form starts with: the saved choices, else the one that the address names. */
export function useInitialChoices(): Choice[] | undefined {
  const { itemId, skuId, quantity } = useRouteNavigation().router.query
  const saved = useSavedApplication()
  if (saved === undefined) return undefined
  const restored = choicesOf(saved)
  if (restored.length || !itemId) return restored
  return [{ itemId, skuId: fromSkuUrlId(skuId), count: Number(quantity) }]
}
