/// <reference types="google.maps" />
import { importLibrary, setOptions } from '@googlemaps/js-api-loader'
import { i18n } from '#/i18n/translations'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import type { Point } from '../location/points'
import type { AppMap, MapOptions, PlaceDetails, PlacePrediction } from './mapService'

setOptions({ key: runtimeConfig.googleMapApiKey, language: i18n.language })

// The loader keeps what has arrived, and fetches again what was lost.
const loadLibraries = () => Promise.all([importLibrary('maps'), importLibrary('places')])

const nothingFound = ['ZERO_RESULTS', 'NOT_FOUND']

/** Asks the places service, whose answer counts only together with its status. */
export const askPlaces = <Answer>(ask: (answer: (value: Answer | null, status: string) => void) => unknown) =>
  new Promise<Answer | undefined>((resolve, reject) =>
    ask((value, status) => {
      if (status === 'OK') resolve(value ?? undefined)
      else if (nothingFound.includes(status)) resolve(undefined)
      else reject(new Error(`Unexpected answer of the places service: ${status}`))
    }),
  )

export async function predictPlaces(input: string): Promise<PlacePrediction[]> {
  const [, { AutocompleteService }] = await loadLibraries()
  const found = await askPlaces<google.maps.places.AutocompletePrediction[]>((answer) =>
    new AutocompleteService().getPlacePredictions({ input }, answer),
  )
  return (found ?? []).map(({ place_id, description, structured_formatting }) => ({
    placeId: place_id,
    mainText: structured_formatting.main_text,
    secondaryText: structured_formatting.secondary_text,
    description,
  }))
}

const toPlaceDetails = (placeId: string, place: google.maps.places.PlaceResult): PlaceDetails => ({
  placeId,
  location: place.geometry?.location?.toJSON(),
  name: place.name,
  formattedAddress: place.formatted_address,
})

const toLatLng = ({ latitude, longitude }: Point) => ({ lat: latitude, lng: longitude })

export async function openMap(
  box: HTMLElement,
  { centre, zoom, onClick, onRedraw }: MapOptions,
): Promise<AppMap> {
  const [{ Map: HostedMap, OverlayView }, { PlacesService }] = await loadLibraries()
  const map = new HostedMap(box, {
    center: toLatLng(centre),
    zoom,
    fullscreenControl: false,
    mapTypeControl: false,
    streetViewControl: false,
    zoomControl: false,
  })
  map.addListener('click', (event: google.maps.MapMouseEvent | google.maps.IconMouseEvent) => {
    const placeId = 'placeId' in event ? (event.placeId ?? undefined) : undefined
    // Keeps the service's own window with details closed.
    if (placeId) event.stop()
    onClick({ placeId })
  })

  const layer = document.createElement('div')
  const overlay = new OverlayView()
  overlay.onAdd = () => overlay.getPanes()?.overlayLayer.append(layer)
  overlay.onRemove = () => layer.remove()
  await new Promise<void>((resolve) => {
    overlay.draw = () => {
      resolve()
      onRedraw()
    }
    overlay.setMap(map)
  })

  return {
    layer,
    toPixels(point) {
      const pixels = overlay.getProjection().fromLatLngToDivPixel(toLatLng(point))
      return { x: pixels?.x ?? 0, y: pixels?.y ?? 0 }
    },
    panTo: (point) => map.panTo(toLatLng(point)),
    async findPlace(placeId) {
      const place = await askPlaces<google.maps.places.PlaceResult>((answer) =>
        new PlacesService(map).getDetails({ placeId }, answer),
      )
      return place && toPlaceDetails(placeId, place)
    },
    close: () => overlay.setMap(null),
  }
}
