import { type Address, type Hex, stringToHex } from 'viem'

export interface WalletProvider {
  request(call: { method: string; params?: unknown }): Promise<unknown>
}

/** An account of a wallet of either kind. */
export interface WalletSigner extends WalletProvider {
  address: Address
}

/** `eth_requestAccounts` may ask the user first; `eth_accounts` never does. */
export async function signerOf(
  provider: WalletProvider,
  method: 'eth_requestAccounts' | 'eth_accounts',
): Promise<WalletSigner> {
  const [address] = (await provider.request({ method })) as Address[]
  if (!address) throw Object.assign(new Error('The wallet gave no account'), { code: 4100 })
  return { address, request: (call) => provider.request(call) }
}

export const signWalletMessage = ({ address, request }: WalletSigner, message: string) =>
  request({ method: 'personal_sign', params: [stringToHex(message), address] }) as Promise<Hex>
