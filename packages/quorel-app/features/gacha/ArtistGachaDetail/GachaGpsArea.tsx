import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, IconButton, Icons } from 'quorel-ui'
import { type SyntheticEvent, useState } from 'react'
import { GpsAreaChip } from '#/components/location/GpsAreaChip'
import { LocationPermissionModal } from '#/components/location/LocationPermissionModal'
import { isPoint } from '#/components/location/points'
import type { AreaWatch } from '#/components/location/useAreaWatch'
import { useLoginGate } from '#/components/login/loginGate'
import { GpsAreaModal } from '#/components/maps/GpsAreaModal'
import { LocationMap } from '#/components/maps/LocationMap'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { openAppSettings } from '#/shell/device/appSettings'
import type { Gacha } from './useGachaDraw'

type Props = { area: NonNullable<Gacha['gpsData']>; watch: AreaWatch }

export default function GachaGpsArea({ area, watch: { permission, currentLocation, isInside } }: Props) {
  const { t } = useTranslator('gachaDetail')
  const { showError } = useMessage()
  const { handleLoginModal } = useLoginGate()
  const [open, setOpen] = useState<'map' | 'permission'>()
  const close = () => setOpen(undefined)
  const openSettings = () => openAppSettings({ webSetting: () => setOpen('permission') }).catch(showError)

  return (
    <Stack id="gps-info-cell" spacing={2}>
      <Typography variant="caption" color="textSecondary">
        {t('gpsDescription')}
      </Typography>
      <Typography
        variant="caption"
        sx={{ px: 3, py: 2, border: 1, borderColor: 'grey.200', borderRadius: 1 }}
      >
        {t('areaName', { areaName: area.approximateAddress ?? '' })}
      </Typography>
      <Box
        sx={{
          position: 'relative',
          height: 250,
          overflow: 'hidden',
          borderRadius: 2,
          isolation: 'isolate',
        }}
      >
        <Box inert={!permission} sx={{ height: 1, isolation: 'isolate' }}>
          {isPoint(area) && <LocationMap targetData={area} currentData={currentLocation} />}
        </Box>
        {permission ? (
          <>
            <IconButton.Zoom
              aria-label={t('confirmMap')}
              size="medium"
              bgcolor="grey.50"
              color="grey.600"
              onClick={handleLoginModal(() => setOpen('map'))}
              sx={{ position: 'absolute', top: 12, right: 12 }}
            />
            <Box sx={{ position: 'absolute', bottom: 12, left: '50%', transform: 'translateX(-50%)' }}>
              <GpsAreaChip isInside={isInside} />
            </Box>
          </>
        ) : (
          <Stack
            spacing={4}
            sx={{
              position: 'absolute',
              inset: 0,
              alignItems: 'center',
              justifyContent: 'center',
              bgcolor: 'rgba(0, 0, 0, 0.72)',
            }}
          >
            <Typography
              variant="h5"
              component="p"
              align="center"
              sx={{ px: 4, color: 'common.white', whiteSpace: 'pre-line' }}
            >
              {t('notGpsPermission')}
            </Typography>
            <Button
              endIcon={<Icons.Window color="inherit" />}
              onClick={handleLoginModal<SyntheticEvent>(openSettings)}
            >
              {t('toSetting')}
            </Button>
          </Stack>
        )}
      </Box>
      <GpsAreaModal
        open={open === 'map'}
        onClose={close}
        targetData={area}
        currentData={currentLocation}
        isInside={isInside}
      />
      <LocationPermissionModal open={open === 'permission'} onClose={close} />
    </Stack>
  )
}
