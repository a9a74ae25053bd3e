import type { Hex } from 'viem'
import { i18n } from '#/i18n/translations'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { reportError } from '#/shell/services/crashReporting'
import { buildForwardRequestTypedData } from './contractInterfaces'
import { getForwarderContract, getItemRegistererContract } from './contracts'
import {
  buildForwardRequest,
  buildVoucherTypedData,
  encodeVoucherCall,
  type ItemVoucher,
} from './itemVoucher'
import { requestMetamaskAccount } from './metamask'
import type { WalletSigner } from './walletSigner'

const { tokenURIPrefix, signingDomain, metaTransactionEndpoint } = runtimeConfig.nft
const relayPatience = 60_000

export const tokenUriOf = (itemId: string) =>
  `${tokenURIPrefix}QuorelDigitalItem/items/${itemId}/metadata.json`

const signTypedData = ({ address, request }: WalletSigner, typedData: object) =>
  request({ method: 'eth_signTypedData_v4', params: [address, JSON.stringify(typedData)] }) as Promise<Hex>

/** `errorToMessage` knows this code, and asks the user to check the wallet's network. */
function unreadable(cause: unknown): never {
  throw new Error('CALL_EXCEPTION', { cause })
}

async function relay(body: { signature: Hex; request: object }) {
  try {
    const response = await fetch(metaTransactionEndpoint, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
      signal: AbortSignal.timeout(relayPatience),
    })
    if (!response.ok) throw new Error(`The relay answered ${response.status}`)
    const answer = (await response.json()) as { status?: unknown } | null
    if (answer?.status === 'error') throw new Error('The relay refused')
  } catch (cause) {
    const error = new Error(i18n.t('wallet:metaTransactionError'), { cause })
    reportError(error, 'metaTransaction')
    throw error
  }
}

/** The artist signs the voucher, then the request that carries it; the relay pays for the transaction. */
export async function registerItemVoucher(voucher: ItemVoucher) {
  const signer = await requestMetamaskAccount()
  const from = signer.address

  const registerer = getItemRegistererContract(signer)
  const registererChainId = await registerer.read.getChainID().catch(unreadable)
  const voucherData = buildVoucherTypedData(voucher, {
    ...signingDomain,
    chainId: registererChainId,
    verifyingContract: registerer.address,
  })
  const data = encodeVoucherCall(voucher, await signTypedData(signer, voucherData))

  const forwarder = getForwarderContract(signer)
  const nonce = await forwarder.read.getNonce([from]).catch(unreadable)
  const request = buildForwardRequest({ to: registerer.address, from, data }, nonce)
  const chainId = Number(await signer.request({ method: 'eth_chainId' }))
  const requestData = { ...buildForwardRequestTypedData(chainId, forwarder.address), message: request }
  await relay({ signature: await signTypedData(signer, requestData), request })
}
