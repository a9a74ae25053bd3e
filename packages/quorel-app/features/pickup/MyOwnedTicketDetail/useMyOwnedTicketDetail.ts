import { useQuery } from '@apollo/client/react'
import { useEffect, useState } from 'react'
import { useConfirm } from '#/components/overlays/confirm'
import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { isRefusal } from '#/shell/data/serviceFailure'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { openLink } from '#/shell/navigation/openLink'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { pickupStatus } from '../pickupRules'
import { MyOwnedTicketDetailDocument, UseEventPickupTicketsDocument } from './MyOwnedTicketDetail.generated'

// The reports know a waiting ticket by this spelling.
const reportedStatuses = { expired: 'expired', completed: 'completed', waiting: 'waitig' }

const retryPause = 5_000

export const useMyOwnedTicketDetail = createPageHook(() => {
  const { t } = useTranslator('myOwnedTicketDetail')
  const { eventId = '', collectionId = '', pickupUserId = '' } = useRouteNavigation().router.query
  const track = useTrackWithKey()
  const confirm = useConfirm()
  const [isAsking, setAsking] = useState(false)

  const inputs = { eventId, collectionId, pickupUserId }
  const query = useQuery(MyOwnedTicketDetailDocument, { variables: inputs })
  const page = useLoaded(query, (data) => data.pickupUser)
  const ticket = page.data

  // A weak signal at a venue comes back without any event, and the stored ticket may be used by now.
  const { error, refetch } = query
  useEffect(() => {
    if (!ticket || !error || isRefusal(error)) return
    const timer = setTimeout(() => refetch().catch(() => {}), retryPause)
    return () => clearTimeout(timer)
  }, [ticket, error, refetch])

  const status = ticket && !query.loading ? reportedStatuses[pickupStatus(ticket)] : undefined
  useEffect(() => {
    if (status) track('impression_eventPickup', { eventId, collectionId, status })
  }, [status, eventId, collectionId, track])

  const { charge } = useCharge(UseEventPickupTicketsDocument, {
    keyed: false,
    terse: true,
    recover: async (_, ask, { isOwn }) =>
      isOwn((await ask(MyOwnedTicketDetailDocument, inputs)).pickupUser?.completedAt),
  })

  async function handOver() {
    track('click_useTicket', {
      eventId: ticket?.eventId,
      collectionId: ticket?.collectionId,
      asArtist: false,
    })
    const result = await charge({ inputs })
    // Brings the time of use, or the true state after a failure. If it fails too, it is asked again later.
    if (result.outcome !== 'ignored') refetch().catch(() => {})
    return settleCharge(result)
  }

  return {
    state: { eventId, page, loading: query.loading, isAsking },
    actions: {
      async onUseTicket() {
        setAsking(true)
        await confirm({
          title: t('confirmChargeTitle'),
          content: t('confirmChargeDesc'),
          okText: t('ok'),
          cancelText: t('close'),
          run: handOver,
        })
        setAsking(false)
      },
      onOpenMap() {
        track('click_eventMapLink', { eventId: ticket?.event?.id, type: 'eventPickup' })
        openLink(ticket?.event?.location?.mapUri)
      },
    },
  }
})
