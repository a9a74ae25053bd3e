/** A place on earth as the service gives it: a missing value, or exactly 0, is none. */
export type Position = Record<'latitude' | 'longitude', number | null | undefined>

/** A position with a circle around it, in metres. */
export type Area = Position & { radius: number | null }

export type Point = { latitude: number; longitude: number }

export const isPoint = <P extends Position>(position: P | null | undefined): position is P & Point =>
  Boolean(position?.latitude && position.longitude)

const earthRadius = 6_371_009
const radians = (degrees: number) => (degrees * Math.PI) / 180

/** Metres along the ground. */
export function distanceBetween(one: Point, other: Point) {
  const halfChord = (from: number, to: number) => Math.sin(radians(to - from) / 2) ** 2
  const slope =
    halfChord(one.latitude, other.latitude) +
    Math.cos(radians(one.latitude)) *
      Math.cos(radians(other.latitude)) *
      halfChord(one.longitude, other.longitude)
  return 2 * earthRadius * Math.asin(Math.sqrt(slope))
}

const metresPerDegree = radians(1) * earthRadius

/** The middle of the box that holds all areas with their circles. */
export function middleOf(areas: (Partial<Area> & Point)[]): Point | undefined {
  if (!areas.length) return undefined
  const middle = (ends: [number, number][]) =>
    (Math.min(...ends.map(([low]) => low)) + Math.max(...ends.map(([, high]) => high))) / 2
  const around = (value: number, reach: number): [number, number] => [value - reach, value + reach]
  return {
    latitude: middle(areas.map(({ latitude, radius }) => around(latitude, (radius ?? 0) / metresPerDegree))),
    longitude: middle(
      areas.map(({ latitude, longitude, radius }) =>
        around(longitude, (radius ?? 0) / metresPerDegree / Math.cos(radians(latitude))),
      ),
    ),
  }
}
