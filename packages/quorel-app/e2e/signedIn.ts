import type { BrowserContextOptions } from 'playwright-core'
import { inject } from 'vitest'

const address = inject('address')

async function signIn(action: string, input: object): Promise<BrowserContextOptions> {
  const response = await fetch(`${address}/identitytoolkit.googleapis.com/v1/accounts:${action}`, {
    method: 'POST',
    body: JSON.stringify(input),
  })
  const { localId, email, idToken, refreshToken } = (await response.json()) as Record<string, string>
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

/**
 * The options of a page whose visitor is signed in already:
 * `openPage('/home', { ...phone, ...(await signedIn('fan')) })`
 */
export const signedIn = (name: 'fan' | 'new' | 'artist') =>
  signIn('signInWithPassword', { email: `${name}@example.com`, password: 'password1' })

/** The same for somebody of the local X; "x-umi" has no address. */
export const signedInWithX = (id: string) =>
  signIn('signInWithIdp', { postBody: `providerId=twitter.com&access_token=${id}` })
