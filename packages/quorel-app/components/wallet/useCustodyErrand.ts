import { useEffect, useState } from 'react'
import { getCustodyErrand, removeCustodyErrand, setCustodyErrand } from '#/shell/device/preferences'
import { useCurrentUser } from '#/shell/session/session'
import { connectInAppWallet } from '#/shell/wallet/inAppWallet'
import type { WalletRole } from './useWalletAuthorization'

/**
 * What the user has asked of the custody service: a wallet for a role, or its view. The sign-in there leaves the
 * page, so a mark on the device carries the wish over. A session that merely lies in the browser leads to nothing.
 */
export function useCustodyErrand(errand: WalletRole | 'open') {
  const uid = useCurrentUser().user?.uid ?? ''
  const mark = `${errand} ${uid}`
  const [isDue, setDue] = useState(false)

  useEffect(() => {
    getCustodyErrand().then(
      (stored) => setDue(stored === mark),
      () => {},
    )
  }, [mark])

  return {
    /** The user is back from the sign-in, or needed none. */
    isDue,
    async begin() {
      await setCustodyErrand(mark)
      try {
        await connectInAppWallet(uid)
      } catch (error) {
        await removeCustodyErrand()
        throw error
      }
      setDue(true)
    },
    /** One attempt, whatever comes of it. */
    async finish(attempt: (uid: string) => unknown) {
      try {
        await removeCustodyErrand()
        await attempt(uid)
      } finally {
        setDue(false)
      }
    },
  }
}
