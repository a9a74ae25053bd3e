import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { formatInJapan } from '#/i18n/japanTime'
import { useMessage } from '#/i18n/messages'
import { now } from '#/shell/data/clock'
import { itemsOf } from '#/shell/data/connection'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { ConsoleQuantityManagementsDocument } from './ConsoleQuantityManagements.generated'
import { dayChips, quantityGroups, timeChips, toPickupDateParam, wholeDay } from './quantities'

export const useConsoleQuantityManagements = createPageHook(() => {
  const { showError } = useMessage()
  const { eventId = '', collectionId = '' } = useRouteNavigation().router.query
  const [{ day, time }, choose] = useVisitState('slot', {
    day: formatInJapan(now()),
    time: wholeDay as string,
  })
  const query = useQuery(ConsoleQuantityManagementsDocument, {
    variables: { eventId, collectionId, pickupDate: toPickupDateParam(day) },
  })
  // The chips stay while another day is on its way.
  const event = (query.data ?? query.previousData)?.event
  const eventCollection = itemsOf(event?.eventCollections).find((one) => one.collectionId === collectionId)
  const starts = eventCollection?.pickupTime?.flatMap(({ options }) => options?.time ?? []) ?? []
  const validMinutes = eventCollection?.validMinutes ?? 0
  const groups = useLoaded(query, (data) =>
    quantityGroups(data.artistAggregatePickupTimeItems ?? [], time, validMinutes),
  )

  return {
    state: {
      eventId,
      eventName: event?.title,
      picker: event && { day, time, days: dayChips(starts), times: timeChips(starts, day, validMinutes) },
      groups,
      loading: query.loading,
    },
    actions: {
      onPickDay: (day: string) => choose({ day, time: wholeDay }),
      onPickTime: (time: string) => choose({ day, time }),
      // Figures that stay on screen must not pass for new ones.
      onRefetch: () => query.refetch().catch(showError),
    },
  }
})
