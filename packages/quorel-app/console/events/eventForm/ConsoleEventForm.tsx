import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { Button } from 'quorel-ui'
import { type Ref, useImperativeHandle, useRef } from 'react'
import { useFormContext, useFormState } from 'react-hook-form'
import type { ConsoleEventEditDetailFragment } from '#/api/fragments/events.generated'
import { ToggleField } from '#/components/forms/fields'
import { Repeated } from '#/components/lists/Repeated'
import { useConfirm } from '#/components/overlays/confirm'
import { ConsoleForm, SaveBar, SaveButton } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import type { Loaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { EventDateFields } from './EventDateFields'
import { EventLocationFields } from './EventLocationFields'
import { EventTextField, EventThumbnailField } from './eventFields'
import { type EventValues, eventSchema, toEventValues } from './eventValues'

interface ConsoleEventFormProps {
  title: string
  back: string
  /** Left out to create one. */
  event?: Loaded<ConsoleEventEditDetailFragment>
  success: string
  onSubmit: (values: EventValues) => Promise<unknown>
}

const emptyEvent = toEventValues({})

/** The whole page on which an event is made or changed. */
export function ConsoleEventForm({ title, back, event, success, onSubmit }: ConsoleEventFormProps) {
  const { t } = useTranslator('consoleEventCreate')
  const { t: tScreen } = useTranslator(event ? 'consoleEventEdit' : 'consoleEventCreate')
  const confirm = useConfirm()
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const changes = useRef<Changes>(null)
  const mode = event ? 'update' : 'create'
  const question = (name: `${typeof mode}${'' | 'CancelCreate'}`) => ({
    title: t(`${name}EventModalTitle`),
    content: t(`${name}EventModalDesc`),
    okText: t(`${name}EventBtn`),
    cancelText: t('close'),
  })

  const cancelWith = (message: string) => async () => {
    if (changes.current?.any) {
      if (!(await confirm(question(`${mode}CancelCreate`)))) return
      changes.current.discard()
      showMessage(message)
    }
    router.goBack(back)
  }

  return (
    <ConsolePage
      back={back}
      backType="modal"
      onBack={cancelWith(tScreen(`${mode}CancelCreateEventSuccess`))}
      title={title}
      margin
    >
      <ConsoleForm
        namespace="consoleEventCreate"
        schema={eventSchema}
        defaultValues={emptyEvent}
        edit={event && { of: event, toValues: toEventValues }}
        whole={[['location']]}
        placeholder={placeholder}
        onSave={onSubmit}
        question={question(mode)}
        success={success}
        submit={null}
      >
        <ChangeWatch ref={changes} />
        <EventThumbnailField />
        <EventTextField name="title" />
        <EventTextField name="description" rows={5} />
        <EventTextField name="note" rows={5} />
        <Stack sx={{ gap: 8 }}>
          <EventDateFields />
          <EventLocationFields />
          <ToggleField
            name="isPublished"
            color="primary"
            description={tScreen('isPublishedDesc')}
            sx={{ px: 0 }}
          />
        </Stack>
        <SaveBar>
          <Stack direction="row" sx={{ justifyContent: 'center', gap: 3 }}>
            <Button
              variant="text"
              onClick={cancelWith(t(`${mode}CancelCreateEventSuccess`))}
              sx={{ flexShrink: 0, width: 'auto' }}
            >
              {t('cancel')}
            </Button>
            <SaveButton validOnly sx={{ m: 0, flex: '0 1 244px', minWidth: 0 }}>
              {t(mode)}
            </SaveButton>
          </Stack>
        </SaveBar>
      </ConsoleForm>
    </ConsolePage>
  )
}

type Changes = { any: boolean; discard: () => void }

/** The header's button stands outside the form, and must know whether anything would be lost. */
function ChangeWatch({ ref }: { ref: Ref<Changes> }) {
  const { isDirty } = useFormState()
  const { reset } = useFormContext()
  // What was given up must not be there again after a step back.
  useImperativeHandle(ref, () => ({ any: isDirty, discard: () => reset() }))
  return null
}

const placeholder = (
  <Repeated times={4} spacing={7} sx={{ py: 5 }}>
    <Skeleton variant="rounded" height={150} />
  </Repeated>
)
