import { useConfirm } from '#/components/overlays/confirm'
import { useTranslator } from '#/i18n/useTranslator'
import { settleCharge } from '#/shell/data/showChargeFailure'
import type { ChargeOutcome } from '#/shell/data/useCharge'

interface Cancellation {
  namespace: 'resaleDetail' | 'resaleRaffleDetail'
  okText: string
  send: () => Promise<ChargeOutcome<unknown>>
}

/** The press that asks whether a listing or an entry is to be cancelled. */
export function useCancellation({ namespace, okText, send }: Cancellation) {
  const { t } = useTranslator(namespace)
  const confirm = useConfirm()

  return () =>
    confirm({
      title: t('confirmCancelListingTitle'),
      content: t('confirmCancelListingDesc'),
      okText,
      cancelText: t('close'),
      run: async () => settleCharge(await send()),
    })
}
