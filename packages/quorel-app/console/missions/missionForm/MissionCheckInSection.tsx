import { Button, Icons } from 'quorel-ui'
import { useEffect, useEffectEvent, useState } from 'react'
import { useFormContext, useWatch } from 'react-hook-form'
import { MaskedInputField, TextInputField } from '#/components/forms/fields'
import { isPoint } from '#/components/location/points'
import { PlaceSearchModal } from '#/components/maps/PlaceSearchModal'
import type { SpecifiedPlace } from '#/components/maps/PlaceSpecifyCard'
import { usePlaceSearch } from '#/components/maps/usePlaceSearch'
import { ChoiceField, FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import { type MissionValues, noArea } from './missionValues'

export function MissionCheckInSection() {
  const { t } = useTranslator('consoleMissionCreate')
  const { setValue } = useFormContext<MissionValues>()
  const hasCheckIn = useWatch<MissionValues, 'hasCheckIn'>({ name: 'hasCheckIn' })
  return (
    <>
      <FormSection title={t('checkInLabel')} description={t('checkInDesc')}>
        <ChoiceField
          name="hasCheckIn"
          choices={[
            { value: true, label: t('specified') },
            { value: false, label: t('unspecified') },
          ]}
          onChosen={(isOn) => isOn || setValue('gpsData', { ...noArea }, changed)}
        />
      </FormSection>
      {hasCheckIn && <AreaFields />}
    </>
  )
}

const changed = { shouldDirty: true, shouldValidate: true }

/** The position is asked for and followed, and a found place is kept, only while these are drawn. */
function AreaFields() {
  const { t } = useTranslator('consoleMissionCreate')
  const { setValue } = useFormContext<MissionValues>()
  const area = useWatch<MissionValues, 'gpsData'>({ name: 'gpsData' })
  const { modal, onRequestGPSPermission } = usePlaceSearch()
  const [isSearching, setSearching] = useState(false)
  const onShown = useEffectEvent(onRequestGPSPermission)
  useEffect(() => void onShown(), [])

  const hasPin = isPoint(area)
  const pin = {
    formattedAddress: area.approximateAddress,
    location: { lat: area.latitude, lng: area.longitude },
  }

  function onSpecify({ formattedAddress, latitude, longitude }: SpecifiedPlace) {
    setValue('gpsData.latitude', latitude, changed)
    setValue('gpsData.longitude', longitude, changed)
    setValue('gpsData.approximateAddress', formattedAddress, changed)
    setSearching(false)
  }

  return (
    <>
      <FormSection
        title={t('positionLabel')}
        field="gpsData.approximateAddress"
        description={t('positionDesc')}
      >
        <Button
          variant="text"
          startIcon={<Icons.Pin sx={{ color: 'inherit' }} />}
          onClick={() => setSearching(true)}
          sx={{ alignSelf: 'start', width: 'auto', px: 1 }}
        >
          {t('specifiedMap')}
        </Button>
        {hasPin && <TextInputField name="gpsData.approximateAddress" sx={{ my: 0 }} />}
      </FormSection>
      <FormSection title={t('radiusLabel')} field="gpsData.radius" description={t('radiusDesc')}>
        <MaskedInputField
          name="gpsData.radius"
          mask="00000m"
          type="tel"
          inputProps={{ inputMode: 'numeric', pattern: '[0-9\\/]*' }}
          sx={{ my: 0 }}
        />
      </FormSection>
      <PlaceSearchModal
        {...modal}
        place={modal.place ?? (hasPin ? pin : null)}
        open={isSearching}
        onClose={() => setSearching(false)}
        onSpecify={onSpecify}
      />
    </>
  )
}
