import { i18n, translator } from '#/i18n/translations'
import { getStoredJson, removeStoredItem, setStoredItem } from '#/shell/device/preferences'
import { firstFrameEnded, isFirstFrame } from '#/shell/navigation/firstFrame'
import { shownSession } from '#/shell/session/shownSession'
import { inTime } from '../device/inTime'
import { type Kept, nextStep, type Open, ownKey, page } from './charges'
import { now } from './clock'
import { tellElsewhere } from './showChargeFailure'

const patience = 3000

async function isOnScreen(completion?: string) {
  if (completion !== window.location.pathname) return false
  await inTime(patience, firstFrameEnded).catch(() => undefined)
  return !isFirstFrame()
}

/** Tells of payments whose page went before it could: of each once. `keys` are those under which they are kept. */
export async function tellUnheardPayments(keys: readonly string[]) {
  // Before their session is on screen, a user's own payments would pass for somebody else's, and be dropped.
  if (!shownSession.user) await firstFrameEnded
  if (!shownSession.user) return
  const { held = [] } = (await navigator.locks?.query()) ?? {}
  const isThere = (sender: string) => sender === page || held.some(({ name }) => name === sender)
  for (const key of keys) {
    if (!key.startsWith(ownKey())) {
      await removeStoredItem(key)
      continue
    }
    const { page: sender, ...kept } = await getStoredJson<Kept>(key)
    if (sender ? isThere(sender) : nextStep(kept as Open, now()) !== 'send') continue
    // What is still open is so for the next press, too.
    await (sender && kept.sentAt ? setStoredItem(key, kept) : removeStoredItem(key))
    const { history, success } = kept
    if (!sender || (await isOnScreen(success?.completion))) continue
    const text = success ? undefined : translator(i18n.language, 'common')('chargeUnheard')
    tellElsewhere({ path: history, text, ...success }, true)
  }
}
