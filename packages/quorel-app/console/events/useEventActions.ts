import type { EventStatus } from '#/api/enumerations/events'
import {
  ArtistDeleteEventDocument,
  ArtistUpdateEventDocument,
} from '#/api/operations/console-events.generated'
import { useConfirm } from '#/components/overlays/confirm'
import { useDelete } from '#/console/shared/useDelete'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { EventStateDocument } from './useEventActions.generated'

export type EventActions = ReturnType<typeof useEventActions>

/** Publishing and deleting an event, each with its question. `back` is for the event's own page. */
export function useEventActions(back?: string) {
  const { t } = useTranslator('consoleEvents')
  const confirm = useConfirm()
  const { showMessage } = useMessage()
  const { charge } = useCharge(ArtistUpdateEventDocument, {
    keyed: false,
    async recover({ id, input }, ask) {
      const { event } = await ask(EventStateDocument, { id })
      return event?.status === input?.status && event
    },
  })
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
    exists: async ({ id }, ask) => (await ask(EventStateDocument, { id })).event,
    back,
  })
  return {
    onChangeEventStatus: (id: string, status: Exclude<EventStatus, 'archived'>) =>
      confirm({
        title: t(`${status}ModalTitle`),
        content: t(`${status}ModalDesc`),
        okText: t(`${status}ModalBtn`),
        cancelText,
        run: async () =>
          settleCharge(
            await charge({ id, input: { status } }, () => void showMessage(t(`${status}EventSuccess`))),
          ),
      }),
    onDeleteEvent: (id: string) => remove({ id }),
  }
}
