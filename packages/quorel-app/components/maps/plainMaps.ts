import type { Point } from '../location/points'
import { drawGround, groundSize } from './ground'
import type { AppMap, MapOptions, PlaceDetails, PlacePrediction } from './mapService'

type KnownPlace = Point & { placeId: string; name: string; address: string }

const placesAddress = import.meta.env.QUOREL_PLACES_URL!

let known: Promise<KnownPlace[]> | undefined

function loadPlaces() {
  known ??= fetchPlaces().catch((error) => {
    known = undefined
    throw error
  })
  return known
}

async function fetchPlaces(): Promise<KnownPlace[]> {
  const response = await fetch(placesAddress)
  if (!response.ok) throw new Error(`Unexpected answer of the places service: ${response.status}`)
  return response.json()
}

export async function predictPlaces(text: string): Promise<PlacePrediction[]> {
  const words = text.toLowerCase().split(/\s+/)
  return (await loadPlaces())
    .filter(({ name, address }) => words.every((word) => `${name} ${address}`.toLowerCase().includes(word)))
    .map(({ placeId, name, address }) => ({
      placeId,
      mainText: name,
      secondaryText: address,
      description: `${name} ${address}`,
    }))
}

async function findPlace(placeId: string): Promise<PlaceDetails | undefined> {
  const place = (await loadPlaces()).find((place) => place.placeId === placeId)
  return (
    place && {
      placeId,
      location: { lat: place.latitude, lng: place.longitude },
      name: place.name,
      formattedAddress: place.address,
    }
  )
}

/** Where a point lies on the flat map of the whole earth. */
function toWorld({ latitude, longitude }: Point, zoom: number) {
  const size = 256 * 2 ** zoom
  const sine = Math.sin((latitude * Math.PI) / 180)
  return {
    x: (longitude / 360 + 0.5) * size,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * size,
  }
}

// A dot at the place, its name below.
const markStyle = [
  'position:absolute',
  'transform:translate(-50%,-5px)',
  'border:0',
  'padding:10px 4px 4px',
  'background:radial-gradient(circle at 50% 5px,currentColor 2px,transparent 3px)',
  'color:inherit',
  'font:inherit',
  'white-space:nowrap',
  'cursor:pointer',
].join(';')

const glide = '400ms cubic-bezier(0.2, 0, 0, 1)'

/** A calm pattern of blocks in place of real streets, with the known places on it. */
export async function openMap(box: HTMLElement, { centre, zoom, onClick }: MapOptions): Promise<AppMap> {
  const start = toWorld(centre, zoom)
  const toPixels = (point: Point) => {
    const { x, y } = toWorld(point, zoom)
    return { x: x - start.x, y: y - start.y }
  }

  const ground = document.createElement('div')
  const layer = document.createElement('div')
  ground.style.cssText = `position:absolute;inset:0;touch-action:none;cursor:grab;background-image:${drawGround()}`
  layer.style.cssText = 'position:absolute;left:50%;top:50%'
  box.append(ground, layer)

  // The point of the layer that lies in the middle of the box.
  let middle = { x: 0, y: 0 }
  function moveTo(x: number, y: number, gliding: boolean) {
    middle = { x, y }
    layer.style.transition = gliding ? `transform ${glide}` : ''
    ground.style.transition = gliding ? `background-position ${glide}` : ''
    layer.style.transform = `translate(${-x}px, ${-y}px)`
    const shift = (along: number, origin: number) => `calc(50% - ${along + (origin % groundSize)}px)`
    ground.style.backgroundPosition = `${shift(x, start.x)} ${shift(y, start.y)}`
  }
  moveTo(0, 0, false)

  let drag: { x: number; y: number; moved: boolean } | undefined
  ground.onpointerdown = (event) => {
    ground.setPointerCapture(event.pointerId)
    drag = { x: event.clientX + middle.x, y: event.clientY + middle.y, moved: false }
  }
  ground.onpointermove = (event) => {
    if (!drag) return
    const x = drag.x - event.clientX
    const y = drag.y - event.clientY
    drag.moved ||= Math.hypot(x - middle.x, y - middle.y) > 4
    if (drag.moved) moveTo(x, y, false)
  }
  ground.onpointerup = () => {
    if (drag && !drag.moved) onClick({})
    drag = undefined
  }
  ground.onpointercancel = () => {
    drag = undefined
  }

  const places = await loadPlaces().catch(() => [])
  for (const place of places) {
    const { x, y } = toPixels(place)
    const mark = document.createElement('button')
    mark.type = 'button'
    // The search reaches every place by keyboard; here the focus would pull the map aside.
    mark.tabIndex = -1
    mark.textContent = place.name
    mark.style.cssText = `${markStyle};left:${x}px;top:${y}px`
    mark.onclick = () => onClick({ placeId: place.placeId })
    layer.append(mark)
  }

  return {
    layer,
    toPixels,
    panTo(point) {
      const { x, y } = toPixels(point)
      moveTo(x, y, true)
    },
    findPlace,
    close() {
      ground.remove()
      layer.remove()
    },
  }
}
