import { useQuery } from '@apollo/client/react'
import { useConfirm } from '#/components/overlays/confirm'
import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { Sent } from '#/shell/data/claims'
import type { Ask } from '#/shell/data/sendCharge'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import {
  ArtistUnuseEventPickupTicketsDocument,
  ArtistUseEventPickupTicketsDocument,
  ConsoleTicketReceiveDetailDocument,
} from './ConsoleTicketReceiveDetail.generated'

export const useConsoleTicketReceiveDetail = createPageHook(() => {
  const { t } = useTranslator('consoleTicketReceiveDetail')
  const { eventId = '', collectionId = '', pickupUserId = '' } = useRouteNavigation().router.query
  const confirm = useConfirm()
  const track = useTrackWithKey()
  const inputs = { eventId, collectionId, pickupUserId }
  const query = useQuery(ConsoleTicketReceiveDetailDocument, { variables: inputs })
  const pickupUser = useLoaded(query, (data) => data.artistPickupUser)

  const marking = (isCompleted: boolean) => ({
    keyed: false,
    async recover(_: unknown, ask: Ask, { isOwn }: Sent) {
      const ticket = (await ask(ConsoleTicketReceiveDetailDocument, inputs)).artistPickupUser
      return isCompleted ? isOwn(ticket?.completedAt) : ticket?.isCompleted === false
    },
  })
  const using = useCharge(ArtistUseEventPickupTicketsDocument, marking(true))
  const unusing = useCharge(ArtistUnuseEventPickupTicketsDocument, marking(false))

  const askAndMark = (title: string, eventName: string, { charge }: typeof using | typeof unusing) =>
    confirm({
      title,
      okText: t('change'),
      cancelText: t('cancel'),
      async run() {
        if (!pickupUser.data?.ticketItemSerialsInput) return true
        track(eventName, { eventId, collectionId, asArtist: true })
        return settleCharge(await charge({ inputs }))
      },
    })

  return {
    state: { ids: { eventId, collectionId }, pickupUser },
    actions: {
      onUseTickets: () => askAndMark(t('confirmMarkUserTitle'), 'click_useTicket', using),
      onUnuseTickets: () => askAndMark(t('confirmUnMarkUserTitle'), 'click_unuseTicket', unusing),
    },
  }
})
