/** Where the custody service's library keeps its session; a suffix may follow. */
export const custodySessionKey = 'auth_store'
const sessionKeys = [custodySessionKey, 'Web3Auth-cachedAdapter']

let endRunningSession: (() => void) | undefined

/** For the library while it is loaded: it also holds the session in memory. */
export function onCustodySessionEnd(end: () => void) {
  endRunningSession = end
}

/** Whoever comes next finds nobody signed in to the custody service. It needs no library and no connection. */
export function endCustodySession() {
  endRunningSession?.()
  endRunningSession = undefined
  try {
    for (const key of Object.keys(localStorage))
      if (sessionKeys.some((start) => key.startsWith(start))) localStorage.removeItem(key)
  } catch {
    // Without a store no session was kept.
  }
}
