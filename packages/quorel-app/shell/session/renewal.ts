import { atNextChance, growingPause } from '#/shell/device/onReconnect'
import { firstFrameEnded } from '#/shell/navigation/firstFrame'
import { loadIdentityIfNeeded } from './loadIdentity'
import type { ChangeSession } from './session'
import { shownSession } from './shownSession'

/** Brings the stored user up to date behind the page; when nobody could be asked, again later or with the next connection. */
export function followIdentity(changeSession: ChangeSession) {
  let ending: Promise<void> | undefined
  async function endOnce(reason: unknown) {
    shownSession.isEnding = true
    try {
      const { endSession } = await import('./endSession')
      await endSession(reason, changeSession)
    } finally {
      shownSession.isEnding = false
      ending = undefined
    }
  }
  // Every request of a page hears of it.
  const end = (reason: unknown) => (ending ??= endOnce(reason))
  shownSession.end = end

  async function renew() {
    const identity = await loadIdentityIfNeeded()
    try {
      const renewed = await identity?.readRenewedUser()
      if (renewed) changeSession(() => ({ ...renewed, error: null }))
    } catch (error) {
      if (!(await identity?.endsSession(error))) throw error
      await end(error)
    }
  }
  const nextPause = growingPause(30_000, 600_000)
  const tryRenewal = () =>
    renew().catch(() => {
      atNextChance(nextPause(), () => void tryRenewal())
    })
  void firstFrameEnded.then(() => tryRenewal())
}
