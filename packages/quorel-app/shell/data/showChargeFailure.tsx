import type { ErrorLike } from '@apollo/client'
import { ServerError } from '@apollo/client/errors'
import { MessageLink } from '#/i18n/MessageLink'
import { messageRef } from '#/i18n/messages'
import { i18n, type Translate, translator } from '#/i18n/translations'
import { appHistory } from '#/shell/navigation/history'
import { speakForNextPage, whenLeft } from '#/shell/navigation/leaving'
import { formatAmount } from './amounts'
import type { Cost } from './charges'
import { confirmRef } from './confirmRef'
import type { Success } from './keptPayments'
import { NothingToTell } from './nothingToTell'
import type { ChargeFailure } from './sendCharge'
import { serviceFailure } from './serviceFailure'
import type { ChargeOutcome } from './useCharge'

const messageIds = new WeakMap<object, number | undefined>()

const translate: Translate = (...text) => translator(i18n.language, 'common')(...text)

const linkTo = (path?: string) => path && <MessageLink href={path}>{translate('showResult')}</MessageLink>

/** The service said no, or nobody knows. */
export const isChargeFailure = (result: ChargeOutcome<unknown>): result is ChargeFailure =>
  result.outcome === 'refused' || result.outcome === 'unknown'

/** How a charge has ended that may still have been looked for. */
export const finalOutcome = async (result: ChargeOutcome<unknown>) =>
  (isChargeFailure(result) && (await result.end)) || result

/** What was pressed has gone meanwhile: nobody can do it any more. */
export const isOfGone = (failure: ChargeFailure) =>
  failure.outcome === 'refused' && serviceFailure(failure.error).code === 'NOT_FOUND'

/** Tells the user of a charge that was refused or went unanswered, wherever they are by now. */
export function showChargeFailure(result: ChargeOutcome<unknown>, refusalText?: string) {
  // Of one that is still looked for, its end tells.
  if (!isChargeFailure(result) || result.end) return
  const reason =
    isOfGone(result) && !serviceFailure(result.error).userMessage
      ? translate('noLongerOffered')
      : result.error
  const isUnknown = result.outcome === 'unknown'
  const told = isUnknown ? unknownText(result) : (refusalText ?? reason)
  const link = isUnknown && linkTo(result.history ?? (isElsewhere(result) ? result.place?.path : undefined))
  messageIds.set(result, messageRef.current?.showError(told, undefined, undefined, link))
}

const isElsewhere = ({ place }: ChargeFailure) => !!place && place.visit !== appHistory.getVisit()

function unknownText(failure: ChargeFailure) {
  const { history, place } = failure
  if (isElsewhere(failure)) return translate('unknownElsewhere', { page: place!.title })
  return translate(history ? 'chargeUnknown' : 'stepUnknown')
}

/**
 * For the `run` of a question: shows a failure, and is true after a success. Else the question stays open for another
 * try, unless the refusal has brought news: then it closes with `null`.
 */
export async function settleCharge(result: ChargeOutcome<unknown>) {
  showChargeFailure(result)
  if (result.outcome === 'done') return true
  return isChargeFailure(result) && (await result.isOutdated) ? null : false
}

/** For the next try: messages wait for each other, and an old failure would stand over its success. */
export function withdrawChargeFailure(failure?: ChargeFailure) {
  const id = failure && messageIds.get(failure)
  if (id) messageRef.current?.withdraw([id])
}

export type Notice = Omit<Success, 'completion'>

let lastTold: number | undefined

const tell = (text: string, path?: string, stays?: boolean) =>
  messageRef.current?.showMessage(text, 'info', undefined, linkTo(path), !stays)

/** After a success whose page has been left: who hears nothing pays again. */
export function tellElsewhere({ text, path }: Notice, isOrder?: boolean, stays?: boolean) {
  const key = isOrder ? 'chargedMeanwhile' : 'doneMeanwhile'
  lastTold = tell(text ?? translate(key), path, stays)
}

/** After this, a page that is to tell of a success is late. */
const patience = 500

/**
 * Speaks for a page that is to tell of a success, as long as that doesn't come. False for a user who has gone on
 * without it.
 */
export async function tellUntilShown(notice: Notice, isOrder?: boolean) {
  const [from, awaited] = [appHistory.getLocation().pathname, window.location.pathname]
  const stopSpeaking = speakForNextPage()
  let told: number | undefined
  const timer = setTimeout(() => {
    tellElsewhere(notice, isOrder, true)
    told = lastTold
  }, patience)
  await whenLeft()
  clearTimeout(timer)
  stopSpeaking()
  if (told) messageRef.current?.withdraw([told])
  const shown = appHistory.getLocation().pathname
  // The browser changes the address of a step back only as it arrives.
  if ([awaited, notice.path].includes(shown) || (awaited === from && shown !== from)) return true
  tellElsewhere(notice, isOrder)
  return false
}

/** After a repeated charge that may have been meant as another one. */
export const tellChargedOnce = () => tell(translate('chargedOnce'))

/** Instead of a purchase that has just been made, though the user may not have heard of it. */
export function tellChargedBefore() {
  // It would hold this one back, and the press seem to have done nothing.
  if (lastTold) messageRef.current?.withdraw([lastTold])
  lastTold = tell(translate('chargedBefore'))
}

let toldToWait: number | undefined

/** After a press that sent nothing, as an earlier one still runs. */
export function tellStillRunning() {
  toldToWait = tell(translate('stillRunning'))
}

/** While a lost answer is looked for. The function that it gives takes back all that was said of waiting. */
export function tellOfSearch() {
  const id = tell(translate('searching'), undefined, true)
  return () => void messageRef.current?.withdraw([id, toldToWait].filter((told) => told !== undefined))
}

/** Too many ask at once: the service has not even looked at this one. Nothing for any other answer. */
export function busyError(error: ErrorLike, status?: number) {
  if ((ServerError.is(error) ? error.statusCode : status) !== 429) return undefined
  return serviceFailure(error).userMessage ? error : new Error(translate('busy'))
}

/** They were asked whether to pay once more, and said no. */
export const notPaidAgain = new NothingToTell()

/** Before something is sent again that may have been paid already. */
export async function askToPayAgain({ unit, amount }: Cost, history?: string) {
  const taken = translate(`cost_${unit}`, { count: amount, amount: formatAmount(amount) })
  const answer = await confirmRef.current?.({
    title: translate('payAgainTitle'),
    content: (
      <>
        {translate('payAgainContent', { taken })} {linkTo(history)}
      </>
    ),
    okText: translate('payAgain'),
  })
  return !!answer
}
