import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
import { useConfirm } from '#/components/overlays/confirm'
import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { usePagedList } from '#/shell/data/usePagedList'
import {
  ArtistMerchItemShipCompleteDocument,
  ConsoleDeliveryManagementDocument,
} from './ConsoleDeliveryManagement.generated'
import { readStatuses, type StatusFilter, statusFilters, unshipped } from './deliveries'

export const useConsoleDeliveryManagement = createPageHook(() => {
  const { t } = useTranslator('consoleDeliveryManagement')
  const client = useApolloClient()
  const confirm = useConfirm()
  const [filter, setFilter] = useState<StatusFilter>('all')
  const list = usePagedList({
    query: ConsoleDeliveryManagementDocument,
    variables: { deliveryItemsStatusFilter: statusFilters[filter] },
    list: (data) => data.artistDeliveryItems,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
    inBox: true,
  })

  const { charge } = useCharge(ArtistMerchItemShipCompleteDocument, {
    keyed: false,
    async recover({ input: { deliveryItemIds } }) {
      const ids = [deliveryItemIds].flat()
      await readStatuses(client, ids).catch((error) => {
        // A list that has failed asks again by itself once the service is back.
        void list.retry()
        throw error
      })
      return !unshipped(client, ids).length
    },
  })

  async function ship(chosen: readonly string[]) {
    const deliveryItemIds = unshipped(client, chosen)
    if (!deliveryItemIds.length) return true
    const result = await charge({ input: { deliveryItemIds } })
    showChargeFailure(result)
    // One parcel that somebody else has shipped would stop every further try.
    if (result.outcome === 'refused') await readStatuses(client, deliveryItemIds).catch(() => {})
    return result.outcome === 'done' || !unshipped(client, chosen).length
  }

  return {
    state: { filter, deliveries: list.items, paging: list.paging },
    actions: {
      // The present filter, chosen again, asks for the list anew.
      onFilter: (chosen: StatusFilter) => (chosen === filter ? void list.retry() : setFilter(chosen)),
      /** Asks first; true once all of them are shipped. */
      onSubmit: (ids: readonly string[]) =>
        confirm({
          title: t('confirmMarkDeliveredTitle'),
          content: t('confirmMarkDeliveredDesc'),
          okText: t('ok'),
          cancelText: t('cancel'),
          run: () => ship(ids),
        }),
    },
  }
})
