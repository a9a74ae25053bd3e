import { type Address, encodeFunctionData, type Hex } from 'viem'
import { eip712Domain, itemRegistererAbi } from './contractInterfaces'

export interface ItemVoucher {
  itemId: string
  artistId: string
  tokenURI: string
}

type SigningDomain = { name: string; version: string; chainId: bigint; verifyingContract: Address }

/** The contract checks a signature over `itemId` first, though its own argument starts with `artistId`. */
export const buildVoucherTypedData = (voucher: ItemVoucher, domain: SigningDomain) => ({
  types: {
    EIP712Domain: eip712Domain,
    ItemVoucher: ['itemId', 'artistId', 'tokenURI'].map((name) => ({ name, type: 'string' })),
  },
  domain: { ...domain, chainId: String(domain.chainId) },
  primaryType: 'ItemVoucher',
  message: voucher,
})

export const encodeVoucherCall = (voucher: ItemVoucher, signatureByCreator: Hex) =>
  encodeFunctionData({
    abi: itemRegistererAbi,
    functionName: 'registerItemVoucherByCreator',
    args: [{ ...voucher, signatureByCreator }],
  })

export const buildForwardRequest = (call: { to: Address; from: Address; data: Hex }, nonce: bigint) => ({
  value: 0,
  gas: 1_000_000,
  nonce: String(nonce),
  to: call.to,
  from: call.from,
  data: call.data,
})
