/*
 * Holds the addresses, signing domain, vouchers and nonces that stand for two contracts, and
 * decodes the calls made to them. `createContracts` gives a fresh state each time, so services
 * that have to agree must be given the same object.
 */
import type { Hex } from 'viem'

export const chainId = 80001

const { env } = process
/**
 * `1` becomes `0x`, then 39 zeros and a 1, the full 40 digits of an address.
 */
const addressOf = (last: string) => `0x${last.padStart(40, '0')}`

/** The two contracts, as far as anybody asks them. No chain runs: the relay keeps their state. */
export function createContracts() {
  const nonces = new Map<string, bigint>()
  return {
    registerer: (env.QUOREL_NFT_ITEM_REGISTERER ?? addressOf('1')) as Hex,
    forwarder: (env.QUOREL_NFT_FORWARDER ?? addressOf('2')) as Hex,
    signingDomain: {
      name: env.QUOREL_NFT_SIGNING_DOMAIN_NAME ?? 'ItemVoucher-Local',
      version: env.QUOREL_NFT_SIGNING_DOMAIN_VERSION ?? '1',
    },
    vouchers: new Map<string, { itemId: string; artistId: string; tokenURI: string; nonce: number }>(),
    // Lower case makes one entry of an address however it is written; one without an entry has
    // nonce 0.
    nonceOf: (address: string) => nonces.get(address.toLowerCase()) ?? 0n,
    setNonce: (address: string, nonce: bigint) => nonces.set(address.toLowerCase(), nonce),
  }
}

export type Contracts = ReturnType<typeof createContracts>

/**
 * A missing first address matches nothing, so two missing ones are not the same.
 */
export const isSameAddress = (one?: string | null, other?: string | null) =>
  !!one && one.toLowerCase() === other?.toLowerCase()

/** Throws for anything but the three functions that the application calls. */
export async function decodeCall(data: Hex) {
  const { decodeFunctionData, parseAbi } = await import('viem/utils')
  const abi = parseAbi([
    'function getChainID() view returns (uint256)',
    'function getNonce(address from) view returns (uint256)',
    'function registerItemVoucherByCreator((string artistId, string itemId, string tokenURI, bytes signatureByCreator) voucher)',
  ])
  return decodeFunctionData({ abi, data })
}
