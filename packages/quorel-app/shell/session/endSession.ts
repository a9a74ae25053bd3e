import { flushSync } from 'react-dom'
import { messageRef } from '#/i18n/messages'
import { handOverDevice } from '#/shell/data/client'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { appHistory } from '#/shell/navigation/history'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { loadIdentityIfNeeded } from './loadIdentity'
import { givePageTo } from './pageUser'
import type { ChangeSession } from './session'
import { shownSession } from './shownSession'

/** The identity service lets the user in no longer: they are signed out, told, and led to the login. */
export async function endSession(reason: unknown, changeSession: ChangeSession) {
  const { user } = shownSession
  // What a guest's page asks for anew on the way is asked in nobody's name.
  if (!user?.isSigned) shownSession.user = null
  const identity = await loadIdentityIfNeeded()
  const code = serviceFailure(reason).code ?? 'auth/user-token-expired'
  await identity?.endSignIn(user?.isSigned ? { uid: user.uid, code } : null).catch(() => undefined)
  // Another window may have been quicker.
  givePageTo(null)
  await handOverDevice(null)
  const { pathname, search } = appHistory.getLocation()
  flushSync(() => changeSession(() => ({ user: null, userClaims: null, targetPath: null })))
  // A guest has never signed in, and goes on as a visitor.
  if (!user?.isSigned) return
  // From a page for users alone the guards have led there already.
  if (appHistory.getLocation().pathname === pathname)
    appHistory.push(generateQueryPath(routes.Login, {}, { redirectUri: pathname + search }))
  messageRef.current?.showError(reason)
}
