import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useRef } from 'react'
import type { UseFormReturn } from 'react-hook-form'
import { TextInputField } from '#/components/forms/fields'
import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import { translateMessage } from '#/i18n/validation/fieldTexts'
import { everyItemFailure } from '#/shell/data/serviceFailure'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PickupTimeSlotsSection, type SlotEditor } from './PickupTimeSlotsSection'
import { type PickupValues, pickupSchema, toPickupValues } from './pickupValues'
import { answerClashes, placeSlotErrors } from './slots'
import type { useConsoleEventCollectionReceiveTimeEdit } from './useConsoleEventCollectionReceiveTimeEdit'

const namespace = 'consoleEventCollectionReceiveTimeEdit'

export function ConsoleEventCollectionReceiveTimeEditTemplate({
  state,
  onSubmit,
}: ViewProps<typeof useConsoleEventCollectionReceiveTimeEdit>) {
  const { t } = useTranslator(namespace)
  const { eventId, eventCollection, days, maxValidMinutes } = state
  const editor = useRef<SlotEditor>(null)

  async function onSave(values: PickupValues, form: UseFormReturn<PickupValues>) {
    const { days, setDays } = editor.current!
    const asked = answerClashes(days)
    if (asked) {
      setDays(asked)
      throw new Error(translateMessage('record.clash'))
    }
    return onSubmit(values, days).catch((error) => {
      const failures = everyItemFailure(error)
      const ofMinutes = failures.find(({ errorCode }) => errorCode === 'INVALID_VALID_MINUTES')
      if (ofMinutes) form.setError('validMinutes', { message: ofMinutes.userMessage })
      editor.current?.setDays((days) => placeSlotErrors(days, failures))
      throw error
    })
  }

  return (
    <ConsolePage
      back={generatePath(routes.ConsoleTavrineEventDetail, { eventId })}
      title={eventCollection.data?.collection?.title ?? ''}
      margin
    >
      <Typography variant="h3" component="h2" sx={{ mt: 5 }}>
        {t('editDeliveryTime')}
      </Typography>
      <ConsoleForm
        namespace={namespace}
        schema={pickupSchema(maxValidMinutes)}
        edit={{ of: eventCollection, toValues: toPickupValues }}
        onSave={onSave}
        success={t('submitSuccess')}
        submit={{ children: t('register'), disabled: !days.length }}
      >
        <TextInputField
          name="pickupLocation"
          placeholder={t('pickupLocationPlaceHolder')}
          titleProps={{ variant: 'h5', color: 'textPrimary' }}
        />
        <NumberSection
          name="purchaseLimitPerPickup"
          placeholder={t('purchaseLimitPerPickupPlaceHolder')}
          unit={t('piece')}
        />
        <NumberSection name="validMinutes" placeholder="30" unit={t('point')} />
        <PickupTimeSlotsSection
          ref={editor}
          dates={days}
          pickupTime={eventCollection.data?.pickupTime ?? null}
        />
      </ConsoleForm>
    </ConsolePage>
  )
}

interface NumberSectionProps {
  name: 'purchaseLimitPerPickup' | 'validMinutes'
  placeholder: string
  unit: string
}

function NumberSection({ name, placeholder, unit }: NumberSectionProps) {
  const { t } = useTranslator(namespace)
  return (
    <FormSection title={t(name)} field={name} description={t(`${name}Note`)}>
      <Box sx={{ position: 'relative', mt: -2 }}>
        <TextInputField
          name={name}
          inputMode="tel"
          placeholder={placeholder}
          slotProps={{ input: { sx: { width: 120 } } }}
        />
        <Typography variant="body2" sx={{ position: 'absolute', top: 20, left: 132 }}>
          {unit}
        </Typography>
      </Box>
    </FormSection>
  )
}
