// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createKey } from '../wallets/keys.ts'
import { createGraphqlService } from './graphqlService.ts'

const key = await createKey()
let service: ReturnType<typeof createGraphqlService>

beforeEach(() => {
  service = createGraphqlService({
    readToken: (uid = '') => ({
      uid,
      claims: { orgs: { any: { artist: uid === demoUids.artist } } },
      isAnonymous: false,
    }),
  })
})

async function ask(uid: string, query: string) {
  const { data, errors } = JSON.parse(JSON.stringify(await service.answer({ query }, uid)))
  return errors ? (errors[0].extensions.errorCode ?? errors[0].extensions.code) : data.answer
}

const generate = (uid: string, field = 'generateWalletSignatureMessage') =>
  ask(
    uid,
    `mutation { answer: ${field}(inputs: { cryptoWalletType: metamask }) { authToken { signatureMessage } } }`,
  )

const sign = async (uid: string, field?: string) =>
  key.signMessage({ message: (await generate(uid, field)).authToken.signatureMessage })

const authorize = (uid: string, signature: string, field = 'authorizeWallet') =>
  ask(
    uid,
    `mutation { answer: ${field}(inputs: { publicAddress: "${key.address}", signature: "${signature}" }) { address } }`,
  )

test('a message serves one try, until it expires', async () => {
  const signature = await sign(demoUids.fan)
  expect(await authorize(demoUids.fan, '0x12')).toBe('INVALID_SIGNATURE')
  expect(await authorize(demoUids.fan, signature)).toBe('INVALID_AUTH_TOKEN')

  const late = await sign(demoUids.fan)
  service.store.get('WalletAuthToken', `User ${demoUids.fan}`)!.expiredAt = Date.now() - 1
  expect(await authorize(demoUids.fan, late)).toBe('INVALID_AUTH_TOKEN')
})

test("an account has one wallet in each role, and the artist's is theirs alone", async () => {
  const { artist, fan } = demoUids
  const asArtist = await sign(artist, 'artistGenerateWalletSignatureMessage')
  const asUser = await sign(artist)
  expect(await authorize(artist, asUser)).toEqual({ address: key.address })
  expect(await authorize(artist, asUser)).toBe('ALREADY_EXISTS')
  expect(await authorize(fan, asArtist, 'artistAuthorizeWallet')).toBe('FORBIDDEN')
  expect(await authorize(artist, asArtist, 'artistAuthorizeWallet')).toEqual({ address: key.address })
  expect(await ask(fan, `{ answer: artist(id: "${artist}") { cryptoWallet { address } } }`)).toBe('FORBIDDEN')
})
