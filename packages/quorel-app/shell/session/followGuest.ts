import type { ChangeSession } from './session'
import { beginSession } from './startSession'

/** A visitor has become a guest in another window. Their page is the guest's from now on, with all that stands on it. */
export async function followGuest(changeSession: ChangeSession) {
  const session = await beginSession()
  changeSession(() => session)
}
