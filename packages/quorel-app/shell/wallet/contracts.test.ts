import { numberToHex, recoverTypedDataAddress, toFunctionSelector } from 'viem'
import { expect, test, vi } from 'vitest'
import { answerWith, createKey } from '../../../local-services/wallets/keys.ts'
import { buildForwardRequestTypedData, minimalForwarderAbi } from './contractInterfaces'
import { getForwarderContract } from './contracts'

const key = await createKey()
const contract = `0x${'2'.padStart(40, '0')}` as const

test("the forwarder's functions have the selectors of the standard contract", () => {
  const functions = minimalForwarderAbi.filter((entry) => entry.type === 'function')
  expect(functions.map(toFunctionSelector)).toEqual(['0x47153f82', '0x2d0335ab', '0xbf5d3bdb'])
})

test('a nonce is read through the wallet', async () => {
  const request = vi.fn(async () => numberToHex(7, { size: 32 }))
  expect(await getForwarderContract({ request }).read.getNonce([key.address])).toBe(7n)
})

test('a forward request, sent to a wallet as text, is signed for its chain alone', async () => {
  const message = { value: 0, gas: 1_000_000, nonce: '0', to: contract, from: key.address, data: '0x' }
  const on = (chainId: number) => ({ ...buildForwardRequestTypedData(chainId, contract), message })
  const params = [key.address, JSON.stringify(on(137))]
  const { result: signature } = (await answerWith(key, { method: 'eth_signTypedData_v4', params })) as never
  const signerOn = (chainId: number) => recoverTypedDataAddress({ ...on(chainId), signature } as never)
  expect(await signerOn(137)).toBe(key.address)
  expect(await signerOn(80001)).not.toBe(key.address)
})
