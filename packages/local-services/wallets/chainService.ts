/*
 * Answers JSON-RPC requests for the chain id, contract reads and balances. The method is looked up
 * in a table, and the data of an `eth_call` is decoded to tell which contract function is meant.
 * Nonces come from the `contracts` passed in, balances from a map that the `balance` control
 * fills; an address without an entry has 0.
 */
import type { Hex } from 'viem'
import { type LocalService, readJson, sendJson } from '../service.ts'
import { type Contracts, chainId, decodeCall, isSameAddress } from './contracts.ts'
import type { Call } from './keys.ts'

/**
 * 80001 becomes `0x13881` here, while `toWord` pads the same digits to 64, the 32-byte word of a
 * contract's result.
 */
const toQuantity = (value: number | bigint) => `0x${value.toString(16)}`
const toWord = (value: number | bigint) => `0x${value.toString(16).padStart(64, '0')}`

/** A node of the test network, as far as the application asks one. */
export function chainService(contracts: Contracts): LocalService {
  const balances = new Map<string, bigint>()

  async function read({ to, data }: { to: Hex; data: Hex }) {
    // Data that does not decode counts as no call and ends in `0x`, not in a failed request.
    const call = await decodeCall(data).catch(() => undefined)
    if (call?.functionName === 'getChainID' && isSameAddress(to, contracts.registerer)) return toWord(chainId)
    if (call?.functionName === 'getNonce' && isSameAddress(to, contracts.forwarder))
      return toWord(contracts.nonceOf(call.args[0]))
    // What an address without such a contract answers.
    return '0x'
  }

  const methods: Record<string, (params: unknown[]) => unknown> = {
    eth_chainId: () => toQuantity(chainId),
    eth_call: ([call]) => read(call as never),
    eth_getBalance: ([address]) => toQuantity(balances.get(String(address).toLowerCase()) ?? 0),
  }

  return {
    async handle(request, response) {
      const { id = null, method, params = [] } = await readJson<Call & { id?: unknown }>(request)
      // The own-property check keeps a name like `toString` from being found on the prototype.
      const answer = Object.hasOwn(methods, method)
        ? { result: await methods[method]!(params) }
        : { error: { code: -32601, message: 'Method not found' } }
      sendJson(response, { jsonrpc: '2.0', id, ...answer })
    },
    control: {
      async balance({ address, coins }: { address: string; coins: string }) {
        const { parseEther } = await import('viem/utils')
        // Replaces the balance: `1.5` is kept as 1.5 × 10^18 wei, under the lower-case address
        // that `eth_getBalance` looks up.
        balances.set(address.toLowerCase(), parseEther(coins))
      },
    },
  }
}
