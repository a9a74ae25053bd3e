import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { callbackToResult, type Result } from '#/shell/data/result'
import { needUnit } from '#/shell/navigation/chunkRecovery'
import type { Point } from '../location/points'

export type PlacePrediction = {
  placeId: string
  mainText: string
  secondaryText: string
  description: string
}

export type PlaceDetails = {
  placeId?: string
  location?: { lat: number; lng: number } | null
  name?: string | null
  formattedAddress?: string | null
}

/** A map on the screen. What lies on it is drawn into its layer, which moves with the ground. */
export interface AppMap {
  layer: HTMLElement
  toPixels(point: Point): { x: number; y: number }
  panTo(point: Point): void
  /** Undefined when there is no such place; everything else that goes wrong is a failure. */
  findPlace(placeId: string): Promise<PlaceDetails | undefined>
  close(): void
}

export interface MapOptions {
  centre: Point
  zoom: number
  /** Gets the place that was tapped, if there is one. */
  onClick: (tap: { placeId?: string }) => void
  /** Places in the layer have moved against each other. */
  onRedraw: () => void
}

interface MapService {
  openMap(box: HTMLElement, options: MapOptions): Promise<AppMap>
  predictPlaces(text: string): Promise<PlacePrediction[]>
}

/** The hosted maps. The plain map's streets are invented: it serves the places on this machine alone. */
export async function loadMapService(): Promise<MapService> {
  if (runtimeConfig.googleMapApiKey) return needUnit(() => import('./hostedMaps'))
  if (import.meta.env.QUOREL_PLACES_URL) return needUnit(() => import('./plainMaps'))
  throw new Error('This build has no key for the maps')
}

export const fetchPlacePredictions = async (text: string) => (await loadMapService()).predictPlaces(text)

export const fetchPlaceDetails = ({
  placeId,
  map,
}: {
  placeId: string
  map: AppMap
}): Promise<Result<PlaceDetails | undefined>> =>
  callbackToResult((succeed, fail) => map.findPlace(placeId).then(succeed, fail))
