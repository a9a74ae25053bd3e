import { i18n, translator } from '#/i18n/translations'
import { firstFrameEnded, isFirstFrame } from '#/shell/navigation/firstFrame'
import { shownSession } from '#/shell/session/shownSession'
import { inTime } from '../device/inTime'
import { page } from './charges'
import { keepPayment, readPayments } from './keptPayments'
import { tellElsewhere } from './showChargeFailure'

const patience = 3000

async function isOnScreen(completion?: string) {
  if (completion !== window.location.pathname) return false
  await inTime(patience, firstFrameEnded).catch(() => undefined)
  return !isFirstFrame()
}

/** Tells of payments whose page went before it could: of each once. `keys` are those of all that is kept. */
export async function tellUnheardPayments(keys: readonly string[]) {
  // Before their session is on screen, a user's own payments would pass for somebody else's.
  if (!shownSession.user) await firstFrameEnded
  const payments = await readPayments(keys)
  const { held = [] } = (await navigator.locks?.query()) ?? {}
  const isThere = (sender: string) => sender === page || held.some(({ name }) => name === sender)
  for (const { name, kept } of payments) {
    const { page: sender, ...open } = kept
    if (!sender || isThere(sender)) continue
    // What is still open is so for the next press, too.
    await keepPayment(name, open.sentAt ? open : undefined)
    const { history, success } = kept
    if (await isOnScreen(success?.completion)) continue
    const text = success ? undefined : translator(i18n.language, 'common')('chargeUnheard')
    tellElsewhere({ path: history, text, ...success }, true)
  }
}
