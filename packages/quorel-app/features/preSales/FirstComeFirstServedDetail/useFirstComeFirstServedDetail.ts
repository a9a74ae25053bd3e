import { useEffect, useEffectEvent, useRef } from 'react'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import { createPageHook } from '#/components/page'
import { useAudienceDocument } from '#/shell/data/useAudienceQuery'
import { type PreSaleApplicationInput, setPreSaleApplication } from '#/shell/device/preferences'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import { useInitialChoices } from '../application'
import { preSaleListOf, ticketEntry } from '../preSaleEvents'
import { eventPathOf, requirementsOf } from '../road'
import type { Chosen, Ticket } from '../tickets'
import { usePreSaleQuery } from '../usePreSaleQuery'
import { useRoad } from '../useRoad'
import {
  FirstComeFirstServedDetailDocument,
  FirstComeFirstServedDetailForGuestDocument,
} from './FirstComeFirstServedDetail.generated'

const kind = PreSaleType.FirstComeFirstServed

export const useFirstComeFirstServedDetail = createPageHook(() => {
  const { preSaleId, query, page, isForbidden } = usePreSaleQuery(
    useAudienceDocument(FirstComeFirstServedDetailDocument, FirstComeFirstServedDetailForGuestDocument),
    { kind },
  )
  const { preSale, user, ...payer } = page.data ?? {}
  const isSigned = !!useCurrentUser().user?.isSigned
  const choices = useInitialChoices()
  const goOn = useRoad('push')
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()
  const trackItems = (event: string, items: object[], more?: object) =>
    void analytics?.track(event, { ...preSaleListOf(preSaleId), ...more, items })

  const isReported = useRef(false)
  const reportList = useEffectEvent(() => {
    isReported.current = true
    trackItems('view_item_list', preSale?.items?.map((item) => ticketEntry(preSaleId, item, 1)) ?? [])
  })
  const isAnswered = isSigned && !!preSale && !query.loading && !query.error
  useEffect(() => {
    if (isAnswered && !isReported.current) reportList()
  }, [isAnswered])

  async function onSubmit(application: PreSaleApplicationInput, { ticket, unit, count }: Chosen) {
    await setPreSaleApplication(application)
    track('click_preSaleFcfsConfirm', { preSaleId, paymentMethod: application.paymentMethod })
    const entry = { ...ticketEntry(preSaleId, ticket, unit?.id), quantity: count }
    trackItems('add_to_cart', [entry], { isInstant: true, isAnonymous: false })
    goOn(preSaleId, kind, requirementsOf(kind, preSale), user)
  }

  return {
    state: {
      // The form takes its choice once, so it waits for the saved one.
      page: choices ? page : ({ status: 'loading' } as const),
      choice: choices?.[0],
      isForbidden,
      payer,
      fees: isSigned ? preSale?.items?.[0]?.fees : undefined,
      originFullNameValue: user?.fullName ?? '',
      eventPath: eventPathOf(preSale?.event),
    },
    actions: {
      onSubmit,
      onPickTicket: (ticket: Ticket) =>
        trackItems('select_item', [ticketEntry(preSaleId, ticket, 'FirstComeFirstServedDetail')]),
    },
  }
})
