// @vitest-environment node
import { Readable } from 'node:stream'
import { expect, test } from 'vitest'
import { buildForwardRequestTypedData } from '../../quorel-app/shell/wallet/contractInterfaces.ts'
import {
  buildForwardRequest,
  buildVoucherTypedData,
  encodeVoucherCall,
} from '../../quorel-app/shell/wallet/itemVoucher.ts'
import { createStore } from '../graphql/store.ts'
import { chainId, createContracts } from './contracts.ts'
import { createKey } from './keys.ts'
import { relayService } from './relayService.ts'

const [artist, stranger] = [await createKey(), await createKey()]
const store = createStore()
store.insert('Artist', { id: 'artist', cryptoWallet: { address: artist.address } })
store.insert('Item', { id: 'song', issuedArtistId: 'artist' })
const contracts = createContracts()
const relay = relayService(contracts, store)

async function register({
  creator = artist,
  sender = artist,
  from = artist.address,
  itemId = 'song',
  nonce = 0n,
}) {
  const voucher = { itemId, artistId: 'artist', tokenURI: 'uri' }
  const domain = {
    ...contracts.signingDomain,
    chainId: BigInt(chainId),
    verifyingContract: contracts.registerer,
  }
  const data = encodeVoucherCall(
    voucher,
    await creator.signTypedData(buildVoucherTypedData(voucher, domain) as never),
  )
  const request = buildForwardRequest({ to: contracts.registerer, from, data }, nonce)
  const frame = buildForwardRequestTypedData(chainId, contracts.forwarder)
  const signature = await sender.signTypedData({ ...frame, message: request } as never)
  let answer = ''
  const response = { writeHead() {}, end: (text: string) => (answer = text) }
  await relay.handle(
    Readable.from([Buffer.from(JSON.stringify({ signature, request }))]) as never,
    response as never,
  )
  return answer
}

test.each([
  [{ sender: stranger }, 'not signed by its sender'],
  [{ creator: stranger }, 'not signed by the sender'],
  [{ creator: stranger, sender: stranger, from: stranger.address }, "Not the artist's wallet"],
  [{ itemId: 'other' }, "Not the artist's item"],
  [{ nonce: 5n }, 'Wrong nonce'],
])('the relay refuses case %#', async (change, complaint) => {
  expect(await register(change)).toContain(complaint)
})

test('a request counts once', async () => {
  expect(await register({})).toContain('success')
  expect(await register({})).toContain('Wrong nonce')
})
