import { i18n } from '#/i18n/translations'
import { handOverTab } from '#/shell/data/tabOwner'
import { holdReload, reloadWithLine } from '#/shell/navigation/chunkRecovery'
import { showFirstFrame } from '#/shell/navigation/firstFrame'
import { forgetVisits } from '#/shell/navigation/visitMemory'
import { isPageOf, whenPageIsLost } from './pageUser'
import { readStoredUser } from './storedUser'

/**
 * A page that comes back, or wakes up, may show somebody who has gone since. It is empty at once then, before anything
 * can be read or pressed, and starts anew.
 */
export function startAnewOnceLost(unmount: () => void) {
  whenPageIsLost(async () => {
    unmount()
    const tell = showFirstFrame()
    const next = readStoredUser()
    await handOverTab(next)
    // The same person may have come back in another window.
    forgetVisits(next)
    holdReload()
    await reloadWithLine(() => tell(i18n.t('firebase:auth.errors.auth/network-request-failed')))
  })
  const compare = () => document.hidden || isPageOf()
  addEventListener('pageshow', compare)
  document.addEventListener('visibilitychange', compare)
}
