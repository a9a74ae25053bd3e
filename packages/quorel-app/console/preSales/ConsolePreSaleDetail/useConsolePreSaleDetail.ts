import { useMutation, useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { DateFormatter } from '#/i18n/formats'
import { useMessage } from '#/i18n/messages'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { toStoredInput } from '../storedInput'
import {
  ArtistUpdatePreSaleItemsDocument,
  ConsolePreSaleDetailDocument,
} from './ConsolePreSaleDetail.generated'

export const useConsolePreSaleDetail = createPageHook(() => {
  const { preSaleId: id = '' } = useRouteNavigation().router.query
  const { showError } = useMessage()
  const [updatedAt] = useState(DateFormatter.now)
  const query = useQuery(ConsolePreSaleDetailDocument, { variables: { id } })
  const preSale = useLoaded(query, (data) => data.artistPreSale)
  const stored = preSale.data
  const [update] = useMutation(ArtistUpdatePreSaleItemsDocument)

  async function onSelect(itemIds: string[]) {
    if (stored) await update({ variables: { id, inputs: { ...toStoredInput(stored), itemIds } } })
  }

  async function onRemove(itemId: string) {
    if (!stored) return
    const itemIds = stored.itemIds?.filter((other) => other !== itemId) ?? []
    const items = stored.items?.filter((item) => item.id !== itemId) ?? []
    await update({
      variables: { id, inputs: { ...toStoredInput(stored), itemIds } },
      optimisticResponse: { artistUpdatePreSale: { ...stored, itemIds, items } },
    }).catch(async (error) => {
      // The answer may have been lost after the removal: the row then must not come back.
      const now = await query.refetch().catch(() => undefined)
      if (now?.data?.artistPreSale?.itemIds?.includes(itemId) ?? true) showError(error)
    })
  }

  return { state: { preSaleId: id, preSale, updatedAt }, actions: { onSelect, onRemove } }
})
