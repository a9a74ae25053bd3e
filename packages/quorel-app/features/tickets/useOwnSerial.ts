import type { TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { RegenerateTicketDistributionLinkDocument } from '#/api/operations/owned-items.generated'
import type { Ask } from '#/shell/data/sendCharge'
import { type ChargeOptions, useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { TicketShareCopyQuery } from './TicketShareCopy/TicketShareCopy.generated'
import type { TicketShareSelectQuery } from './TicketShareSelect/TicketShareSelect.generated'

type Answer = TicketShareSelectQuery | TicketShareCopyQuery
type Serial<Data extends Answer> = NonNullable<NonNullable<Data['portfolio']>['serials']>[number]['serial']

/** The serial that the address names, for the screens on which its owner hands it on. */
export function useOwnSerial<Data extends Answer>(document: TypedDocumentNode<Data, { id: string }>) {
  const { itemId = '', serialId = '', throughTicketIndex } = useRouteNavigation().router.query
  const variables = { id: itemId }
  const serialIn = ({ portfolio }: Answer) =>
    portfolio?.serials?.find(({ serial }) => serial?.id === serialId)?.serial as Serial<Data> | undefined

  // Never a stored answer: a serial that lacks its new link would read as cancelled.
  const query = useQuery(document as TypedDocumentNode<Answer, { id: string }>, {
    variables,
    fetchPolicy: 'network-only',
  })
  const serial = useLoaded(query, serialIn)
  const item = query.data?.portfolio?.item
  const ticket = item?.metadata?.ticket

  return {
    ids: { itemId, serialId },
    token: serial.data?.ticketDistributionLink?.token ?? '',
    readAgain: async (ask: Ask) => serialIn(await ask(document, variables)),
    state: {
      serial,
      artistId: item?.issuedArtist?.id ?? '',
      assignedNumberType: ticket && 'assignedNumberType' in ticket ? ticket.assignedNumberType : undefined,
      throughTicketIndex: ticket?.isThroughTicket ? throughTicketIndex : undefined,
    },
  }
}

type OwnSerial = ReturnType<typeof useOwnSerial<Answer>>

/** Replaces the link's address; after a lost answer, another token tells that it was done. */
export const useReissue = (
  { readAgain }: OwnSerial,
  options: Pick<ChargeOptions<unknown>, 'next' | 'unstored'> = {},
) =>
  useCharge(RegenerateTicketDistributionLinkDocument, {
    keyed: false,
    terse: true,
    ...options,
    async recover({ inputs }, ask) {
      const token = (await readAgain(ask))?.ticketDistributionLink?.token
      return !!token && token !== inputs.token
    },
  })
