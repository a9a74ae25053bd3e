import Box from '@mui/material/Box'
import { Icons } from 'quorel-ui'
import { createContext, useContext } from 'react'
import type { Point } from '../location/points'
import type { AppMap } from './mapService'

export const MapContext = createContext<AppMap | undefined>(undefined)

function useMapPixels(point: Point) {
  const map = useContext(MapContext)
  if (!map) throw new Error('Markers lie on a map')
  const { x, y } = map.toPixels(point)
  return { x, y, toPixels: map.toPixels }
}

// A drop with a hole, its tip two pixels above the place.
const drop = 'M20 38 9.2 24.9a14 14 0 1 1 21.6 0ZM20 11a5 5 0 1 0 0 10 5 5 0 1 0 0-10Z'
const dropSize = 40 * 0.7

function Drop({ colour, ...point }: Point & { colour: string }) {
  const { x, y } = useMapPixels(point)
  return (
    <Box
      component="svg"
      viewBox="0 0 40 40"
      aria-hidden
      style={{ left: x - dropSize / 2, top: y - dropSize }}
      sx={{ position: 'absolute', width: dropSize, height: dropSize, color: colour, pointerEvents: 'none' }}
    >
      <path d={drop} fill="currentColor" fillRule="evenodd" />
    </Box>
  )
}

const usualRadius = 100
const metresPerDegree = 111_195

export function TargetAreaMarker({ radius, ...point }: Point & { radius?: number | null }) {
  const { x, y, toPixels } = useMapPixels(point)
  const north = toPixels({
    ...point,
    latitude: point.latitude + (radius || usualRadius) / metresPerDegree,
  })
  const reach = y - north.y
  return (
    <>
      <Box
        aria-hidden
        style={{ left: x - reach, top: y - reach, width: 2 * reach, height: 2 * reach }}
        sx={{
          position: 'absolute',
          boxSizing: 'border-box',
          borderRadius: '50%',
          border: '1px solid',
          borderColor: 'info.dark',
          pointerEvents: 'none',
          '&::before': {
            content: '""',
            position: 'absolute',
            inset: 0,
            borderRadius: '50%',
            bgcolor: 'info.light',
            opacity: 0.5,
          },
        }}
      />
      <Drop {...point} colour="primary.dark" />
    </>
  )
}

export const PinMarker = (point: Point) => <Drop {...point} colour="primary.main" />

export function CurrentLocationMarker(point: Point) {
  const { x, y } = useMapPixels(point)
  return (
    <Icons.CurrentLocation
      style={{ left: x - 12, top: y - 12 }}
      sx={{ position: 'absolute', width: 24, height: 24, pointerEvents: 'none' }}
    />
  )
}
