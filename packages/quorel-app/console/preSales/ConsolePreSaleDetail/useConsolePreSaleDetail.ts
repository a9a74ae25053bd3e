import { useMutation, useQuery } from '@apollo/client/react'
import { useRef, useState } from 'react'
import { createPageHook } from '#/components/page'
import { DateFormatter } from '#/i18n/formats'
import { useMessage } from '#/i18n/messages'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { askPreSale, toStoredInput } from '../storedInput'
import {
  ArtistUpdatePreSaleItemsDocument,
  ConsolePreSaleDetailDocument,
} from './ConsolePreSaleDetail.generated'

export const useConsolePreSaleDetail = createPageHook(() => {
  const { preSaleId: id = '' } = useRouteNavigation().router.query
  const { showError } = useMessage()
  const [updatedAt] = useState(DateFormatter.now)
  const query = useQuery(ConsolePreSaleDetailDocument, { variables: { id } })
  // Their rows go at once, though the service hasn't answered yet.
  const [leaving, setLeaving] = useState<string[]>([])
  const stays = (itemId: string) => !leaving.includes(itemId)
  const preSale = useLoaded(
    query,
    ({ artistPreSale: stored }) =>
      stored && {
        ...stored,
        itemIds: stored.itemIds?.filter(stays) ?? null,
        items: stored.items?.filter((item) => stays(item.id)) ?? null,
      },
  )
  const [update] = useMutation(ArtistUpdatePreSaleItemsDocument)
  const queue = useRef<Promise<unknown>>(Promise.resolve())

  /** One after the other, since each starts from what is stored by then. */
  function change(added: string[], removed: string[]) {
    const changed = queue.current.then(async () => {
      const stored = await askPreSale(query.client, id)
      const kept = stored.itemIds?.filter((itemId) => !removed.includes(itemId)) ?? []
      const itemIds = [...new Set([...kept, ...added])]
      await update({ variables: { id, inputs: { ...toStoredInput(stored), itemIds } } })
    })
    queue.current = changed.catch(() => {})
    return changed
  }

  async function onSelect(itemIds: string[]) {
    const shown = preSale.data?.itemIds ?? []
    await change(
      itemIds.filter((itemId) => !shown.includes(itemId)),
      shown.filter((itemId) => !itemIds.includes(itemId)),
    )
  }

  async function onRemove(itemId: string) {
    setLeaving((ids) => [...ids, itemId])
    await change([], [itemId]).catch(async (error) => {
      // The answer may have been lost after the removal: the row then must not come back.
      const now = await query.refetch().catch(() => undefined)
      if (now?.data?.artistPreSale?.itemIds?.includes(itemId) ?? true) showError(error)
    })
    setLeaving((ids) => ids.filter((other) => other !== itemId))
  }

  return { state: { preSaleId: id, preSale, updatedAt }, actions: { onSelect, onRemove } }
})
