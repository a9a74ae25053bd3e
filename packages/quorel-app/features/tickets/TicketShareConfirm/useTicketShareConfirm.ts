import { useQuery } from '@apollo/client/react'
import { ownedItemPath } from '#/components/items/itemPaths'
import { useLoginGate } from '#/components/login/loginGate'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import {
  ReceiveTicketDistributionDocument,
  TicketDistributionLinkDocument,
} from './TicketShareConfirm.generated'

export const useTicketShareConfirm = createPageHook(() => {
  const { t } = useTranslator('ticketShareConfirm')
  const { router } = useRouteNavigation()
  const { token = '' } = router.query
  const { user } = useCurrentUser()
  const { showMessage } = useMessage()
  const { handleLoginModal } = useLoginGate()

  // Never a stored answer: it would offer a ticket that has been received since.
  const found = useLoaded(
    useQuery(TicketDistributionLinkDocument, { variables: { token }, fetchPolicy: 'network-only' }),
    (data) => data,
  )
  // A service may also refuse a link that it doesn't know.
  const answer =
    found.status === 'missing' ? { status: 'ready' as const, data: { ticketDistributionLink: null } } : found
  const link = answer.data?.ticketDistributionLink

  const { charge, busy } = useCharge(ReceiveTicketDistributionDocument, {
    keyed: false,
    next: routes.OwnedItemDetail,
    terse: true,
    // Stored, a recovered receipt would read "cannot be received" until the page has gone.
    unstored: true,
    async recover(_, ask) {
      const receiverId = (await ask(TicketDistributionLinkDocument, { token })).ticketDistributionLink?.userId
      return !!receiverId && receiverId === user?.uid
    },
  })

  function openTicket() {
    showMessage(t('receivedTicketSuccess'))
    router.replace(ownedItemPath({ id: link?.item?.id, sku: link?.serial?.sku }))
  }

  return {
    state: { answer, artistId: link?.item?.issuedArtist?.id, receiving: busy },
    actions: {
      onReceive: handleLoginModal(async () =>
        showChargeFailure(await charge({ inputs: { token } }, openTicket)),
      ),
      onClose: () => router.replace(routes.GlobalHome),
    },
  }
})
