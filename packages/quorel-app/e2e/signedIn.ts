import type { BrowserContextOptions } from 'playwright-core'
import { inject } from 'vitest'

const address = inject('address')

/**
 * The options of a page whose visitor is signed in already:
 * `openPage('/home', { ...phone, ...(await signedIn('fan')) })`
 */
export async function signedIn(name: 'fan' | 'new' | 'artist'): Promise<BrowserContextOptions> {
  const email = `${name}@example.com`
  const response = await fetch(`${address}/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword`, {
    method: 'POST',
    body: JSON.stringify({ email, password: 'password1' }),
  })
  const { localId, idToken, refreshToken } = (await response.json()) as Record<string, string>
  // The client library finds its user here and reads the rest from the service.
  const user = {
    uid: localId,
    email,
    emailVerified: true,
    isAnonymous: false,
    providerData: [],
    stsTokenManager: { accessToken: idToken, refreshToken, expirationTime: Date.now() + 3_600_000 },
  }
  const entry = { name: 'firebase:authUser:local:[DEFAULT]', value: JSON.stringify(user) }
  return { storageState: { cookies: [], origins: [{ origin: address, localStorage: [entry] }] } }
}
