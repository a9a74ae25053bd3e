// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const { fan, newFan, trader } = demoUids
for (const id of [fan, trader]) service.store.get('User', id)!.cryptoWallet = { address: `0x${id}` }

const ask = (who: string, query: string) => service.ask(query, who)
const mint = (who: string, number: number) =>
  ask(
    who,
    `mutation { mintItemNft(inputs: { itemId: "nft-card", serialId: "nft-card-serial-${number}" }) { status } }`,
  )

test.each([
  [newFan, 1, 'WALLET_REQUIRED'],
  [trader, 1, 'NOT_FOUND'],
  [fan, 4, 'NO_TOKEN_ID'],
  [fan, 5, 'ALREADY_MINTED'],
  [fan, 7, 'ALREADY_MINTED'],
])('%s is refused serial %i with %s', async (who, number, reason) => {
  const { errorCode, code } = (await mint(who, number)).errors[0].extensions
  expect(errorCode ?? code).toBe(reason)
})

test('a token reaches its wallet some seconds later', async () => {
  const query = '{ portfolio(id: "nft-card") { serials { isNft nftToken { status ownedByUserAddress } } } }'
  const first = async () => (await ask(fan, query)).data.portfolio.serials[0]
  vi.useFakeTimers({ toFake: ['Date'] })
  await mint(fan, 1)
  expect(await first()).toEqual({
    isNft: false,
    nftToken: { status: 'processing', ownedByUserAddress: null },
  })
  vi.advanceTimersByTime(5000)
  expect(await first()).toEqual({
    isNft: true,
    nftToken: { status: 'completed', ownedByUserAddress: `0x${fan}` },
  })
  vi.useRealTimers()
})
