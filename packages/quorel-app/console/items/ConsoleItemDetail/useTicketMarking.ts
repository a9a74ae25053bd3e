import type { ItemDescriptionFragment } from '#/api/fragments/items.generated'
import {
  ArtistUnuseTicketsDocument,
  ArtistUseTicketsDocument,
} from '#/api/operations/console-customers.generated'
import { useConfirm } from '#/components/overlays/confirm'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import type { Sent } from '#/shell/data/claims'
import type { Ask } from '#/shell/data/sendCharge'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useTrackWithKey } from '#/shell/services/analytics'
import { ConsoleTicketUsageDocument } from './ConsoleItemDetail.generated'

// The texts are named after the state that the ticket leaves.
const steps = {
  use: {
    content: 'TicketUseModalUnuseDesc',
    okText: 'TicketUseModalUnuseButton',
    success: 'useTicketSuccess',
    event: 'click_useTicket',
  },
  unuse: {
    content: 'TicketUseModalUseDesc',
    okText: 'TicketUseModalUseButton',
    success: 'UnuseTicketSuccess',
    event: 'click_unuseTicket',
  },
} as const

/** Asks, then turns one serial from used to unused or back. */
export function useTicketMarking(itemId: string, collection?: ItemDescriptionFragment['collection']) {
  const { t } = useTranslator('consoleItemDetail')
  const confirm = useConfirm()
  const track = useTrackWithKey()
  const { showMessage } = useMessage()

  const marking = (isUsed: boolean) => ({
    keyed: false,
    async recover(
      { inputs }: { inputs: { items: readonly { serialIds: readonly string[] }[] } },
      ask: Ask,
      { isOwn }: Sent,
    ) {
      const serialId = inputs.items[0]?.serialIds[0] ?? ''
      const { item } = await ask(ConsoleTicketUsageDocument, { itemId, serialId })
      const status = item?.serial?.ticketStatus
      return isUsed ? isOwn(status?.usedAt) : status?.isUsed === false
    },
  })
  const senders = {
    use: useCharge(ArtistUseTicketsDocument, marking(true)),
    unuse: useCharge(ArtistUnuseTicketsDocument, marking(false)),
  }

  return (serialId: string, isUsed: boolean) => {
    const step = isUsed ? 'unuse' : 'use'
    const { content, okText, success, event } = steps[step]
    async function run() {
      track(event, { eventId: collection?.event?.id, collectionId: collection?.id, asArtist: true })
      const inputs = { items: [{ itemId, serialIds: [serialId] }] }
      return settleCharge(await senders[step].charge({ inputs }, () => showMessage(t(success))))
    }
    return confirm({
      title: t('TicketUseModalTitle'),
      content: t(content),
      okText: t(okText),
      cancelText: t('close'),
      run,
    })
  }
}
