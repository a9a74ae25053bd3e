import { useMutation, useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useOwnRecord } from '#/console/shared/useConsoleArtistId'
import { useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { freshlyAsked } from '#/shell/data/freshlyAsked'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import {
  ConsoleEventCollectionReceiveTimeEditDocument,
  UpdateEventCollectionPickupTimeDocument,
} from './ConsoleEventCollectionReceiveTimeEdit.generated'
import type { PickupValues } from './pickupValues'
import { type PickupDay, toPickupTimeInput } from './slots'

const noDays: string[] = []

export const useConsoleEventCollectionReceiveTimeEdit = createPageHook(() => {
  const { t } = useTranslator('consoleEventCollectionReceiveTimeEdit')
  const { showError, withdraw } = useOwnMessages()
  const { eventId = '', collectionId = '' } = useRouteNavigation().router.query
  // The slots are taken over once, and stored ones would lack the latest bookings.
  const query = useQuery(ConsoleEventCollectionReceiveTimeEditDocument, {
    variables: { eventId, collectionId },
    ...freshlyAsked,
  })
  const own = useOwnRecord()
  // The event may be another artist's: several sell at one.
  const eventCollection = useLoaded(query, ({ event }) =>
    itemsOf(event?.eventCollections).find(({ id, collection }) => id === collectionId && own(collection)),
  )
  const [update] = useMutation(UpdateEventCollectionPickupTimeDocument)
  const { startedAt, endedAt, dateArray } = query.data?.event ?? {}

  async function onSubmit(
    { pickupLocation, validMinutes, purchaseLimitPerPickup: limit }: PickupValues,
    days: PickupDay[],
  ) {
    withdraw()
    const pickupTime = toPickupTimeInput(days)
    if (!pickupTime) {
      showError(t('submitError'))
      return false
    }
    const inputs = { eventId, collectionId, pickupLocation, pickupTime, validMinutes: Number(validMinutes) }
    return update({
      variables: { inputs: limit ? { ...inputs, purchaseLimitPerPickup: Number(limit) } : inputs },
    })
  }

  return {
    state: {
      eventId,
      eventCollection,
      days: dateArray ?? noDays,
      maxValidMinutes: startedAt && endedAt ? Math.trunc((endedAt - startedAt) / 60_000) : 0,
    },
    actions: { onSubmit },
  }
})
