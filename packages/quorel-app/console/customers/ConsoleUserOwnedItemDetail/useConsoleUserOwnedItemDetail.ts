import { useQuery } from '@apollo/client/react'
import { ItemType } from '#/api/enumerations/items'
import {
  ArtistUnuseTicketsDocument,
  ArtistUseTicketsDocument,
} from '#/api/operations/console-customers.generated'
import { applySkuToOwnedItem } from '#/components/items/sku'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { askerOf } from '#/shell/data/sendCharge'
import { isChargeFailure, showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ConsoleUserOwnedItemDetailDocument } from './ConsoleUserOwnedItemDetail.generated'
import { ticketChanges, ticketRows } from './ticketRows'

export const useConsoleUserOwnedItemDetail = createPageHook(() => {
  const { t } = useTranslator('consoleUserOwnedItemDetail')
  const { showMessage } = useMessage()
  const { itemId = '', userId = '', skuId, throughTicketIndex } = useRouteNavigation().router.query
  const variables = { itemId, userId }
  const query = useQuery(ConsoleUserOwnedItemDetailDocument, { variables })
  const portfolio = useLoaded(query, (data) => applySkuToOwnedItem(data.portfolio, skuId))
  const using = useCharge(ArtistUseTicketsDocument, { keyed: false })
  const unusing = useCharge(ArtistUnuseTicketsDocument, { keyed: false })

  const isTicket = portfolio.data?.item?.type === ItemType.Ticket
  const day = throughTicketIndex ? Number(throughTicketIndex) : undefined
  const days = portfolio.data?.item?.metadata?.ticket?.throughTicket
  const dayName = (day !== undefined && days?.[day]?.name) || undefined
  const rows = portfolio.data ? ticketRows(portfolio.data, day) : []

  async function onUseTicketsBluk(selectedIds: readonly string[]) {
    const { toUse, toUnuse } = ticketChanges(rows, selectedIds)
    const send = ({ charge }: typeof using | typeof unusing, serialIds: string[]) =>
      serialIds.length
        ? [charge({ inputs: { items: [{ itemId, serialIds, throughTicketName: dayName }] } })]
        : []
    const results = await Promise.all([...send(using, toUse), ...send(unusing, toUnuse)])
    if (!results.length) return

    const failure = results.find(isChargeFailure)
    if (failure) showChargeFailure(failure)
    else if (results.every(({ outcome }) => outcome === 'done')) showMessage(t('success'))
    // After a failure only the service knows what holds; after a success the cards' counts come with it.
    askerOf(query.client)(ConsoleUserOwnedItemDetailDocument, variables).catch(() => {})
  }

  return {
    state: {
      userId,
      portfolio,
      rows,
      dayName,
      isTicket,
      // Without a day's name the service would mark the whole ticket.
      hasTickets: isTicket && rows.length > 0 && (day === undefined || !!dayName),
      submitting: using.busy || unusing.busy,
    },
    actions: { onUseTicketsBluk },
  }
})
