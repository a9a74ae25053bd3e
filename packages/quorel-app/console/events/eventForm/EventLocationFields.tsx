import { Button } from 'quorel-ui'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import { useState } from 'react'
import { useFormContext, useWatch } from 'react-hook-form'
import { TextInputField } from '#/components/forms/fields'
import { isPoint } from '#/components/location/points'
import { PlaceSearchModal } from '#/components/maps/PlaceSearchModal'
import type { SpecifiedPlace } from '#/components/maps/PlaceSpecifyCard'
import { usePlaceSearch } from '#/components/maps/usePlaceSearch'
import { FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import type { EventValues } from './eventValues'

const instruction = { variant: 'caption', sx: { display: 'block', mt: 1 } } as const

export function EventLocationFields() {
  const { t } = useTranslator('consoleEventCreate')
  const { setValue, trigger } = useFormContext<EventValues>()
  const location = useWatch<EventValues, 'location'>({ name: 'location' })
  const { modal, onRequestGPSPermission } = usePlaceSearch()
  const [isSearching, setSearching] = useState(false)
  const hasPosition = isPoint(location)
  const venue = {
    formattedAddress: location.approximateAddress,
    location: { lat: location.latitude, lng: location.longitude },
  }
  // The rule of each field depends on the others.
  const checkAll = () => void trigger(['location.approximateAddress', 'location.mapUri'])

  function onOpen() {
    onRequestGPSPermission()
    setSearching(true)
  }

  function onSpecify({ formattedAddress, latitude, longitude }: SpecifiedPlace) {
    const changed = { shouldDirty: true }
    setValue('location.approximateAddress', formattedAddress, changed)
    setValue('location.latitude', latitude, changed)
    setValue('location.longitude', longitude, changed)
    checkAll()
    setSearching(false)
  }

  return (
    <FormSection title={t('location')}>
      <div onChange={checkAll}>
        <FieldTitle>{t('approximateAddressLabel')}</FieldTitle>
        <TextInputField
          name="location.approximateAddress"
          titleProps={instruction}
          slotProps={{ htmlInput: { readOnly: !hasPosition } }}
          sx={{ mb: 1 }}
        />
        <Button size="small" onClick={onOpen} sx={{ mb: 7 }}>
          {t('set')}
        </Button>
        <FieldTitle>{t('mapUriLabel')}</FieldTitle>
        <TextInputField name="location.mapUri" inputMode="url" titleProps={instruction} sx={{ mb: 0 }} />
      </div>
      <PlaceSearchModal
        {...modal}
        place={modal.place ?? (hasPosition ? venue : null)}
        open={isSearching}
        onClose={() => setSearching(false)}
        onSpecify={onSpecify}
      />
    </FormSection>
  )
}
