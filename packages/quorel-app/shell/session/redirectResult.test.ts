// @vitest-environment node
import type { UserCredential } from '@firebase/auth'
import { afterAll, expect, test, vi } from 'vitest'
import { toSignInResult } from './redirectResult'

// The configuration reads the page's address as it loads.
vi.hoisted(() => vi.stubGlobal('location', new URL('http://localhost')))
afterAll(() => vi.unstubAllGlobals())

const user = { uid: 'ABCDEFGHIJKLMNOPQRSTuvWXyz12', displayName: '', providerData: [], isAnonymous: false }

// What the client library gives after a redirect, with the service's answer inside.
const outcome = (providerId: string, answer: object = {}, changes: object = {}) =>
  ({
    user: { ...user, ...changes },
    providerId,
    operationType: 'signIn',
    _tokenResponse: { providerId, localId: user.uid, ...answer },
  }) as unknown as UserCredential

const profile = {
  screen_name: 'Aoi_Fan',
  name: 'Aoi',
  description: 'Hello',
  profile_image_url_https: 'https://pictures.example/aoi_normal.jpg',
}

test.each([
  ['nothing pending', null, null],
  [
    'X',
    outcome('twitter.com', {
      oauthAccessToken: 'token',
      oauthTokenSecret: 'secret',
      rawUserInfo: JSON.stringify(profile),
    }),
    {
      providerId: 'twitter',
      credential: { oauthToken: 'token', oauthTokenSecret: 'secret' },
      additionalUserInfo: {
        accountId: 'aoi_fan',
        displayName: 'Aoi',
        introduction: 'Hello',
        profileUrl: profile.profile_image_url_https,
      },
    },
  ],
  [
    'a new Apple user without a name',
    outcome('apple.com', { isNewUser: true }),
    {
      providerId: 'apple',
      credential: null,
      additionalUserInfo: {
        accountId: 'uvwxyz12',
        displayName: 'uvwxyz12',
        introduction: '',
        profileUrl: '',
      },
    },
  ],
  [
    'a new Apple user with a name',
    outcome('apple.com', { isNewUser: true }, { displayName: 'Rin' }),
    { additionalUserInfo: { accountId: 'uvwxyz12', displayName: 'Rin' } },
  ],
  ['an Apple user who comes back', outcome('apple.com', { isNewUser: false }), null],
])('a redirect with %s', (_case, result, expected) => {
  const read = toSignInResult(result)
  if (expected) expect(read).toMatchObject(expected)
  else expect(read).toBeNull()
})

test.each([
  ['X without a credential', outcome('twitter.com'), 'authenticationFailed'],
  ['another provider', outcome('github.com'), 'no provider.'],
])('refuses %s', (_case, result, message) => {
  expect(() => toSignInResult(result)).toThrow(message)
})
