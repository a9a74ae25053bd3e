import { messageRef } from '#/i18n/messages'
import { i18n, translator } from '#/i18n/translations'
import type { ChargeOutcome } from './useCharge'

/** Tells the user of a charge that was refused or went unanswered, wherever they are by now. */
export function showChargeFailure(result: ChargeOutcome<unknown>) {
  if (result.outcome === 'refused') messageRef.current?.showError(result.error)
  if (result.outcome === 'unknown')
    messageRef.current?.showError(translator(i18n.language, 'common')('chargeUnknown'))
}
