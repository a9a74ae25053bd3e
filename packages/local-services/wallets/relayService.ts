import type { Hex } from 'viem'
import type { Store } from '../graphql/store.ts'
import { type LocalService, readJson, sendJson } from '../service.ts'
import { type Contracts, chainId, decodeCall, isSameAddress } from './contracts.ts'

interface Relayed {
  signature: Hex
  request: { from: Hex; to: Hex; value: number; gas: number; nonce: string; data: Hex }
}

const types = {
  ForwardRequest: [
    { name: 'from', type: 'address' },
    { name: 'to', type: 'address' },
    { name: 'value', type: 'uint256' },
    { name: 'gas', type: 'uint256' },
    { name: 'nonce', type: 'uint256' },
    { name: 'data', type: 'bytes' },
  ],
  ItemVoucher: [
    { name: 'itemId', type: 'string' },
    { name: 'artistId', type: 'string' },
    { name: 'tokenURI', type: 'string' },
  ],
} as const

function check(holds: unknown, complaint: string): asserts holds {
  if (!holds) throw new Error(complaint)
}

/** Takes a signed request to register an item's voucher, and checks what the two contracts would. */
export function relayService(contracts: Contracts, store: Store): LocalService {
  let failure: 'error' | 500 | undefined

  async function execute({ signature, request }: Relayed) {
    const { recoverTypedDataAddress } = await import('viem/utils')
    const { from, to, data } = request
    const nonce = BigInt(request.nonce)
    const sender = await recoverTypedDataAddress({
      domain: { name: 'MinimalForwarder', version: '0.0.1', chainId, verifyingContract: contracts.forwarder },
      types,
      primaryType: 'ForwardRequest',
      message: { from, to, value: BigInt(request.value), gas: BigInt(request.gas), nonce, data },
      signature,
    })
    check(isSameAddress(sender, from), 'The request is not signed by its sender')
    check(isSameAddress(to, contracts.registerer), 'Unknown contract')

    const call = await decodeCall(data)
    check(call.functionName === 'registerItemVoucherByCreator', 'Not a registration')
    const [{ signatureByCreator, ...voucher }] = call.args
    const creator = await recoverTypedDataAddress({
      domain: { ...contracts.signingDomain, chainId, verifyingContract: contracts.registerer },
      types,
      primaryType: 'ItemVoucher',
      message: voucher,
      signature: signatureByCreator,
    })
    check(isSameAddress(creator, from), 'The voucher is not signed by the sender')
    const wallet = store.get('Artist', voucher.artistId)?.cryptoWallet
    check(isSameAddress(creator, wallet?.address), "Not the artist's wallet")
    check(store.get('Item', voucher.itemId)?.issuedArtistId === voucher.artistId, "Not the artist's item")

    // After the last wait, so that two requests can't share a nonce.
    check(nonce === contracts.nonceOf(from), 'Wrong nonce')
    contracts.setNonce(from, nonce + 1n)
    contracts.vouchers.set(voucher.itemId, { ...voucher, nonce: Number(nonce) })
  }

  return {
    async handle(request, response) {
      const wanted = failure
      failure = undefined
      if (wanted === 500) return sendJson(response, { message: 'Internal server error' }, 500)
      try {
        check(!wanted, 'The transaction failed')
        await execute(await readJson(request))
        sendJson(response, { status: 'success' })
      } catch (error) {
        sendJson(response, { status: 'error', message: (error as Error).message })
      }
    },
    control: {
      fail({ answer = 'error' }: { answer?: typeof failure }) {
        failure = answer
      },
      vouchers: () => [...contracts.vouchers.values()],
    },
  }
}
