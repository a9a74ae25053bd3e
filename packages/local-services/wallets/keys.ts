import type { Hex } from 'viem'

export type Call = { method: string; params?: unknown[] }

export const unsupported = { error: { code: 4200, message: 'Unsupported method' } }

/** The library is large, and most runs never sign. */
export async function createKey() {
  const { generatePrivateKey, privateKeyToAccount } = await import('viem/accounts')
  return privateKeyToAccount(generatePrivateKey())
}

export type Key = Awaited<ReturnType<typeof createKey>>

/** What a wallet answers by itself; nothing for a call that is the chain's. */
export async function answerWith(key: Key, { method, params = [] }: Call) {
  const [first, second] = params as [Hex, string]
  const signedBy = async (address: string, sign: () => Promise<Hex>) =>
    address.toLowerCase() === key.address.toLowerCase()
      ? { result: await sign() }
      : { error: { code: 4100, message: 'Not an account of this wallet' } }

  if (method === 'eth_accounts' || method === 'eth_requestAccounts') return { result: [key.address] }
  if (method === 'personal_sign') return signedBy(second, () => key.signMessage({ message: { raw: first } }))
  if (method === 'eth_signTypedData_v4') return signedBy(first, () => key.signTypedData(JSON.parse(second)))
  return undefined
}
