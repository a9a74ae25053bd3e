import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { type ReactNode, useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { MissionType } from '#/api/enumerations/missions'
import { DateTimeField } from '#/components/forms/dateFields'
import { TextInputField } from '#/components/forms/fields'
import { useTranslator } from '#/i18n/useTranslator'
import { MissionCheckInSection } from './MissionCheckInSection'
import { MissionQuizSection } from './MissionQuizSection'
import { MissionRewardSection } from './MissionRewardSection'
import type { MissionValues, StoredMission } from './missionValues'

export const MissionHeading = ({ children }: { children: ReactNode }) => (
  <Typography variant="h3" component="h2" sx={{ pt: 6, pb: 2 }}>
    {children}
  </Typography>
)

// As large as those of the sections between the fields.
const heading = { variant: 'h5', color: 'textPrimary' } as const

/** The fields of a new quiz, or those of the `stored` mission that can be changed. */
export function MissionSections({ stored }: { stored?: StoredMission }) {
  const { trigger } = useFormContext<MissionValues>()
  const isStored = !!stored
  // A stored value that breaks a rule says so at once: it keeps the button off.
  useEffect(() => {
    if (isStored) void trigger()
  }, [isStored, trigger])
  return (
    <Stack sx={{ gap: 8 }}>
      <div>
        <TextInputField name="title" titleProps={heading} />
        <TextInputField name="description" titleProps={heading} multiline rows={5} sx={{ mb: 0 }} />
      </div>
      <MissionCheckInSection />
      {(!stored || stored.type === MissionType.Quiz) && <MissionQuizSection isNew={!stored} />}
      {!stored?.reward?.gachaTicket && <MissionRewardSection defaultItem={stored?.reward?.item?.item} />}
      <MissionPeriodFields />
    </Stack>
  )
}

function MissionPeriodFields() {
  const { t } = useTranslator('consoleMissionCreate')
  const { subscribe, getFieldState, trigger } = useFormContext<MissionValues>()
  // The service refuses a period at its end, which another start may mend too.
  useEffect(
    () =>
      subscribe({
        name: 'startedAt',
        formState: { values: true },
        callback: ({ name }) => {
          if (name === 'startedAt' && getFieldState('expiredAt').error) void trigger('expiredAt')
        },
      }),
    [subscribe, getFieldState, trigger],
  )
  return (
    <div>
      <DateTimeField name="startedAt" titleProps={heading} placeholder={t('startedAtPlaceholder')} />
      <DateTimeField name="expiredAt" titleProps={heading} placeholder={t('expiredAtPlaceholder')} />
    </div>
  )
}
