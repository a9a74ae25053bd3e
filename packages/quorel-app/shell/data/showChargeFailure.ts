import { messageRef } from '#/i18n/messages'
import { i18n, translator } from '#/i18n/translations'
import type { ChargeFailure } from './sendCharge'
import type { ChargeOutcome } from './useCharge'

const messageIds = new WeakMap<object, number | undefined>()

/** The service said no, or nobody knows. */
export const isChargeFailure = (result: ChargeOutcome<unknown>): result is ChargeFailure =>
  result.outcome === 'refused' || result.outcome === 'unknown'

/** Tells the user of a charge that was refused or went unanswered, wherever they are by now. */
export function showChargeFailure(result: ChargeOutcome<unknown>, refusalText?: string) {
  if (!isChargeFailure(result)) return
  const told =
    result.outcome === 'refused'
      ? (refusalText ?? result.error)
      : translator(i18n.language, 'common')('chargeUnknown')
  messageIds.set(result, messageRef.current?.showError(told))
}

const tell = (text: 'chargedOnce' | 'chargedMeanwhile') => () =>
  messageRef.current?.showMessage(translator(i18n.language, 'common')(text), 'info')

/** After a repeated charge that may have been meant as another one. */
export const tellChargedOnce = tell('chargedOnce')

/** After a purchase whose page has been left: who hears nothing buys again. */
export const tellChargedMeanwhile = tell('chargedMeanwhile')

/** Shows a failure, and is true after a success: the `run` of a question that stays open until then. */
export function settleCharge(result: ChargeOutcome<unknown>) {
  showChargeFailure(result)
  return result.outcome === 'done'
}

/** For the next try: messages wait for each other, and an old failure would stand over its success. */
export function withdrawChargeFailure(failure?: ChargeFailure) {
  const id = failure && messageIds.get(failure)
  if (id) messageRef.current?.withdraw([id])
}
