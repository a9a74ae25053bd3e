import { type LocalService, readJson, sendJson } from '../service.ts'
import type { Call } from './keys.ts'

export const chainId = 80001

const toQuantity = (value: number | bigint) => `0x${value.toString(16)}`

/** A node of the test network, as far as the application asks one. */
export function chainService(): LocalService {
  const balances = new Map<string, bigint>()

  const methods: Record<string, (params: unknown[]) => unknown> = {
    eth_chainId: () => toQuantity(chainId),
    eth_getBalance: ([address]) => toQuantity(balances.get(String(address).toLowerCase()) ?? 0),
  }

  return {
    async handle(request, response) {
      const { id = null, method, params = [] } = await readJson<Call & { id?: unknown }>(request)
      const answer = Object.hasOwn(methods, method)
        ? { result: await methods[method]!(params) }
        : { error: { code: -32601, message: 'Method not found' } }
      sendJson(response, { jsonrpc: '2.0', id, ...answer })
    },
    control: {
      async balance({ address, coins }: { address: string; coins: string }) {
        const { parseEther } = await import('viem/utils')
        balances.set(address.toLowerCase(), parseEther(coins))
      },
    },
  }
}
