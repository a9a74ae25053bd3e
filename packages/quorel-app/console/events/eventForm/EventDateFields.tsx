import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { visuallyHidden } from '@mui/utils'
import { Button, IconButton } from 'quorel-ui'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import { useFieldArray, useWatch } from 'react-hook-form'
import { DateField, DateTimeField } from '#/components/forms/dateFields'
import { FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import { allowsCloseDates, closeDateLimits, type EventValues } from './eventValues'

const ends = { startedAt: 'eventStartedAt', endedAt: 'eventEndedAt' } as const

export function EventDateFields() {
  const { t } = useTranslator('consoleEventCreate')
  return (
    <FormSection title={t('date')}>
      <div>
        {Object.entries(ends).map(([name, key]) => (
          <DateTimeField
            key={name}
            name={name}
            titleProps={{ children: t(`${key}Title`) }}
            placeholder={t(`${key}Placeholder`)}
          />
        ))}
        <CloseDateFields />
      </div>
    </FormSection>
  )
}

function CloseDateFields() {
  const { t } = useTranslator('consoleEventCreate')
  const { fields, append, remove } = useFieldArray<EventValues, 'closeDate'>({ name: 'closeDate' })
  const [startedAt, endedAt, rows] = useWatch<EventValues, ['startedAt', 'endedAt', 'closeDate']>({
    name: ['startedAt', 'endedAt', 'closeDate'],
  })
  const isAllowed = allowsCloseDates(startedAt, endedAt)
  const title = t('eventCloseDateTitle')
  return (
    <>
      <FieldTitle>{title}</FieldTitle>
      {fields.map(({ id }, index) => (
        <Stack key={id} direction="row" sx={{ alignItems: 'start', gap: 1 }}>
          <Box sx={{ flex: 1 }}>
            <DateField
              name={`closeDate.${index}.date`}
              titleProps={{ children: title, style: visuallyHidden }}
              placeholder={t('eventCloseDatePlaceholder')}
              {...closeDateLimits({ startedAt, endedAt })}
            />
          </Box>
          {(isAllowed || !!rows[index]?.date) && (
            <IconButton.Trash
              aria-label={t('consoleEvents:delete')}
              onClick={() => remove(index)}
              sx={{ mt: '14px' }}
            />
          )}
        </Stack>
      ))}
      <Button
        size="small"
        disabled={!isAllowed}
        onClick={() => append({ date: null }, { shouldFocus: false })}
        sx={{ mt: 1 }}
      >
        {t('addCloseDate')}
      </Button>
    </>
  )
}
