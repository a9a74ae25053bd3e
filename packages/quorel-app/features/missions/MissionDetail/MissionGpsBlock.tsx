import Chip from '@mui/material/Chip'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { useState } from 'react'
import { GpsAreaChip } from '#/components/location/GpsAreaChip'
import { LocationPermissionModal } from '#/components/location/LocationPermissionModal'
import type { AreaWatch } from '#/components/location/useAreaWatch'
import { GpsAreaModal } from '#/components/maps/GpsAreaModal'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { openAppSettings } from '#/shell/device/appSettings'
import type { Mission } from './useMissionDetail'

export function MissionGpsBlock({
  area,
  watch,
}: {
  area: NonNullable<Mission['gpsData']>
  watch: AreaWatch
}) {
  const { t } = useTranslator('gps')
  const { showError } = useMessage()
  const [dialog, setDialog] = useState<'map' | 'permission'>()
  const onClose = () => setDialog(undefined)
  return (
    <Stack id="gps-info-cell" spacing={3} sx={{ alignItems: 'center', textAlign: 'center' }}>
      <Typography variant="caption" color="textSecondary">
        {t('gpsDescription')}
      </Typography>
      {area.approximateAddress && (
        <Chip variant="outlined" label={t('areaName', { areaName: area.approximateAddress })} />
      )}
      {watch.permission ? (
        <>
          <GpsAreaChip isInside={watch.isInside} />
          <Button variant="text" size="small" onClick={() => setDialog('map')} sx={{ color: 'info.main' }}>
            {t('confirmMap')}
          </Button>
        </>
      ) : (
        <>
          <Typography variant="h5" component="p" sx={{ whiteSpace: 'pre-line' }}>
            {t('notGpsPermission')}
          </Typography>
          <Button
            endIcon={<Icons.Window color="inherit" />}
            onClick={() => openAppSettings({ webSetting: () => setDialog('permission') }).catch(showError)}
          >
            {t('toSetting')}
          </Button>
        </>
      )}
      <GpsAreaModal
        open={dialog === 'map'}
        onClose={onClose}
        targetData={area}
        currentData={watch.currentLocation}
        isInside={watch.isInside}
      />
      <LocationPermissionModal open={dialog === 'permission'} onClose={onClose} />
    </Stack>
  )
}
