import { useMutation } from '@apollo/client/react'
import type { EventStatus } from '#/api/enumerations/events'
import {
  ArtistDeleteEventDocument,
  ArtistUpdateEventDocument,
} from '#/api/operations/console-events.generated'
import { useConfirm } from '#/components/overlays/confirm'
import { useDelete } from '#/console/shared/useDelete'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { EventExistsDocument } from './useEventActions.generated'

export type EventActions = ReturnType<typeof useEventActions>

/** Publishing and deleting an event, each with its question. `back` is for the event's own page. */
export function useEventActions(back?: string) {
  const { t } = useTranslator('consoleEvents')
  const confirm = useConfirm()
  const { showMessage } = useMessage()
  const [update] = useMutation(ArtistUpdateEventDocument)
  const cancelText = t('close')
  const remove = useDelete(ArtistDeleteEventDocument, {
    question: {
      title: t('deleteEventModalTitle'),
      content: t('deleteEventModalDesc'),
      okText: t('deleteEventBtn'),
      cancelText,
    },
    success: t('deleteEventSuccess'),
    record: ({ id }) => ({ __typename: 'Event', id }),
    exists: async ({ id }, ask) => (await ask(EventExistsDocument, { id })).event,
    back,
  })
  return {
    onChangeEventStatus: (id: string, status: Exclude<EventStatus, 'archived'>) =>
      confirm({
        title: t(`${status}ModalTitle`),
        content: t(`${status}ModalDesc`),
        okText: t(`${status}ModalBtn`),
        cancelText,
        async run() {
          await update({ variables: { id, input: { status } } })
          showMessage(t(`${status}EventSuccess`))
        },
      }),
    onDeleteEvent: (id: string) => remove({ id }),
  }
}
