import { address } from './server'

/** An account of the demo world, by the first part of its address. */
export type AccountName =
  | 'fan'
  | 'new'
  | 'member'
  | 'trader'
  | 'collector'
  | 'card'
  | 'konbini'
  | 'artist'
  | 'mizuki'
  | 'neon_parade'
  | 'kuma_bakery'
  | 'ryo_kanzaki'
  | 'newcomer'
  | 'yoru_radio'
  | 'kaze_theater'

type Identity = Record<'localId' | 'email' | 'idToken' | 'refreshToken', string>

async function signIn(action: string, input: object) {
  const response = await fetch(`${address}/identitytoolkit.googleapis.com/v1/accounts:${action}`, {
    method: 'POST',
    body: JSON.stringify(input),
  })
  if (!response.ok) throw new Error(`No sign-in: ${await response.text()}`)
  return (await response.json()) as Identity
}

export const identityOf = (name: AccountName) =>
  signIn('signInWithPassword', { email: `${name}@example.com`, password: 'password1' })

/** As a new password on another device does. The service counts whole seconds. */
export async function endSessionsOf(name: AccountName) {
  const { idToken } = await identityOf(name)
  await new Promise((resolve) => setTimeout(resolve, 1000))
  await signIn('update', { idToken, password: 'password1' })
}

/** The client library finds its user under this key of the local storage. */
export type Session = { key: string; user: string }

function toOptions(
  { localId, email, idToken, refreshToken }: Identity,
  providerId = 'password',
): { session: Session } {
  const user = {
    uid: localId,
    email,
    emailVerified: true,
    isAnonymous: false,
    providerData: [{ providerId, uid: email ?? localId, email }],
    stsTokenManager: { accessToken: idToken, refreshToken, expirationTime: Date.now() + 3_600_000 },
  }
  return { session: { key: 'firebase:authUser:local:[DEFAULT]', user: JSON.stringify(user) } }
}

/** The options of a page whose visitor is signed in already; `openAs` of `openBrowser` is the short way. */
export const signedIn = async (name: AccountName) => toOptions(await identityOf(name))

/** The same for somebody of the local X; "x-umi" has no address. */
export const signedInWithX = async (id: string) =>
  toOptions(
    await signIn('signInWithIdp', { postBody: `providerId=twitter.com&access_token=${id}` }),
    'twitter.com',
  )

export async function linkApple(name: AccountName, id: string) {
  const { idToken } = await identityOf(name)
  await signIn('signInWithIdp', { idToken, postBody: `providerId=apple.com&id_token=${id}` })
}
