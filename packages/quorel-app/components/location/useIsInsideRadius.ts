import { useState } from 'react'
import { distanceBetween, isPoint, type Position } from './points'

type Question = {
  /** The middle of the area, then the device. */
  locations: readonly (Position | null | undefined)[]
  /** In metres. */
  radius?: number | null
}

/** While a position is missing the last answer stands. */
export function useIsInsideRadius({ locations: [centre, device], radius }: Question) {
  const [isInside, setIsInside] = useState(false)
  if (isPoint(centre) && isPoint(device) && radius) {
    const answer = distanceBetween(centre, device) <= radius
    if (answer !== isInside) setIsInside(answer)
  }
  return { isInside }
}
