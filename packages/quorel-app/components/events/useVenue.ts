import { useState } from 'react'
import type { EventDetailFragment } from '#/api/fragments/events.generated'
import { isPoint } from '#/components/location/points'
import { usePositionWatch } from '#/components/location/useAreaWatch'
import { openLink } from '#/shell/navigation/openLink'
import { useTrackWithKey } from '#/shell/services/analytics'

export type Venue = ReturnType<typeof useVenue>

/** The map and the link of an event's venue. The position is asked for only with the map. */
export function useVenue(
  location: EventDetailFragment['location'] | undefined,
  source: { eventId: string; type: string },
) {
  const track = useTrackWithKey()
  const [isMapOpen, setMapOpen] = useState(false)
  const { currentLocation, ask } = usePositionWatch()
  return {
    isMapOpen,
    currentLocation,
    onClickMap() {
      track('click_eventMap', source)
      setMapOpen(true)
      if (isPoint(location)) ask()
    },
    onCloseMap: () => setMapOpen(false),
    onClickMapLink() {
      track('click_eventMapLink', source)
      openLink(location?.mapUri)
    },
  }
}
