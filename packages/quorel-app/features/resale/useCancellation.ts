import { useLoginGate } from '#/components/login/loginGate'
import { useConfirm } from '#/components/overlays/confirm'
import { useTranslator } from '#/i18n/useTranslator'
import { settleCharge } from '#/shell/data/showChargeFailure'
import type { ChargeOutcome } from '#/shell/data/useCharge'

interface Cancellation {
  namespace: 'resaleDetail' | 'resaleRaffleDetail'
  okText: string
  send: () => Promise<ChargeOutcome<unknown>>
  refetch: () => Promise<unknown>
}

/** The press that asks whether a listing or an entry is to be cancelled. */
export function useCancellation({ namespace, okText, send, refetch }: Cancellation) {
  const { t } = useTranslator(namespace)
  const confirm = useConfirm()

  async function run() {
    const result = await send()
    // A draw may have come first: the page behind the question tells what it did.
    if (result.outcome === 'refused') refetch().catch(() => undefined)
    return settleCharge(result)
  }

  return useLoginGate().handleLoginModal(() =>
    confirm({
      title: t('confirmCancelListingTitle'),
      content: t('confirmCancelListingDesc'),
      okText,
      cancelText: t('close'),
      run,
    }),
  )
}
