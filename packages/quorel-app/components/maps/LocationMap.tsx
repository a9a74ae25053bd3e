import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import { IconButton } from 'quorel-ui'
import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { useTranslator } from '#/i18n/useTranslator'
import { fetchUnit } from '#/shell/navigation/chunkRecovery'
import { reportError } from '#/shell/services/crashReporting'
import { type Area, isPoint, middleOf, type Position } from '../location/points'
import { type AppMap, loadMapService, type MapOptions } from './mapService'
import { CurrentLocationMarker, MapContext, PinMarker, TargetAreaMarker } from './markers'

export const defaultMapCenter = { latitude: 35.652832, longitude: 139.839478 }

type Props = {
  targetData?: Area | null
  currentData?: Position | null
  pinData?: Position | null
  mapContainerStyle?: SxProps<Theme>
  /** Pixels by which the buttons stand higher. */
  offset?: number
  zoom?: number
  onLoad?: (map: AppMap) => void
  onClick?: MapOptions['onClick']
}

/** A map with an area, the device's own position and a pin, each where it is known. */
export function LocationMap({
  targetData,
  currentData,
  pinData,
  mapContainerStyle = { width: 1, height: 1 },
  offset = 0,
  zoom = 14,
  onLoad,
  onClick,
}: Props) {
  const { t } = useTranslator('frame')
  const box = useRef<HTMLDivElement>(null)
  const [map, setMap] = useState<AppMap>()
  const [, redraw] = useReducer((count: number) => count + 1, 0)

  const click = useEffectEvent<MapOptions['onClick']>((tap) => onClick?.(tap))
  const finish = useEffectEvent((opened: AppMap) => {
    setMap(opened)
    onLoad?.(opened)
  })
  const open = useEffectEvent(async () => {
    const { openMap } = await fetchUnit(loadMapService)
    // The page may have been left meanwhile.
    if (!box.current) return undefined
    return openMap(box.current, {
      centre: middleOf([targetData, currentData].filter(isPoint)) ?? defaultMapCenter,
      zoom,
      onClick: click,
      onRedraw: redraw,
    })
  })
  useEffect(() => {
    let left = false
    let opened: AppMap | undefined
    open().then(
      (map) => {
        if (left || !map) return map?.close()
        opened = map
        finish(map)
      },
      (error) => reportError(error, 'LocationMap'),
    )
    return () => {
      left = true
      opened?.close()
    }
  }, [])

  const buttons = [
    { Button: IconButton.Spot, label: t('showArea'), position: targetData },
    { Button: IconButton.Direction, label: t('showCurrentLocation'), position: currentData },
  ]
  return (
    <Box
      sx={[
        { position: 'relative' },
        ...(Array.isArray(mapContainerStyle) ? mapContainerStyle : [mapContainerStyle]),
      ]}
    >
      <Box
        ref={box}
        sx={{
          position: 'absolute',
          inset: 0,
          overflow: 'hidden',
          typography: 'caption',
          color: 'text.secondary',
        }}
      />
      {map &&
        createPortal(
          <MapContext value={map}>
            {isPoint(targetData) && <TargetAreaMarker {...targetData} />}
            {isPoint(currentData) && <CurrentLocationMarker {...currentData} />}
            {isPoint(pinData) && <PinMarker {...pinData} />}
          </MapContext>,
          map.layer,
        )}
      <Stack spacing={3} sx={{ position: 'absolute', right: 12, bottom: 12 + offset }}>
        {map &&
          buttons.map(
            ({ Button, label, position }) =>
              isPoint(position) && (
                <Button
                  key={label}
                  aria-label={label}
                  size="medium"
                  bgcolor="grey.50"
                  color="grey.600"
                  onClick={() => map.panTo(position)}
                />
              ),
          )}
      </Stack>
    </Box>
  )
}
