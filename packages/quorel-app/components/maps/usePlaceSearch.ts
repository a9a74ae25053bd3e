import { useRef, useState } from 'react'
import { useCodeAhead } from '#/components/codeAhead'
import { usePositionWatch } from '#/components/location/useAreaWatch'
import { useMessage } from '#/i18n/messages'
import {
  type AppMap,
  fetchPlaceDetails,
  fetchPlacePredictions,
  loadMapService,
  type PlaceDetails,
  type PlacePrediction,
} from './mapService'

/** What stands behind the search for a place: `<PlaceSearchModal {...search.modal} open onClose onSpecify />`. */
export function usePlaceSearch() {
  const { showError } = useMessage()
  const { permission, currentLocation, ask } = usePositionWatch()
  const [predictions, setPredictions] = useState<PlacePrediction[]>([])
  const [place, setPlace] = useState<PlaceDetails>()
  useCodeAhead(loadMapService)
  const lastKeyword = useRef('')

  async function onSearch({ keyword }: { keyword: string }) {
    if (!keyword) return
    lastKeyword.current = keyword
    try {
      const found = await fetchPlacePredictions(keyword)
      if (lastKeyword.current === keyword) setPredictions(found)
    } catch (error) {
      showError(error)
    }
  }

  async function onSelectPlace(choice: { placeId: string; map: AppMap }) {
    const result = await fetchPlaceDetails(choice)
    if (!result.ok) throw result.error
    setPlace(result.value)
  }

  return {
    modal: { predictions, place, currentData: currentLocation, onSearch, onSelectPlace },
    onRequestGPSPermission: () => permission || ask(),
  }
}
