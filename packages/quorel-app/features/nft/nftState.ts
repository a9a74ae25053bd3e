import { NftTokenStatus } from '#/api/enumerations/owned-items'
import type {
  NftTokenDetailFragment,
  UserItemSerialDetailFragment,
} from '#/api/fragments/owned-items.generated'

/** `unregistered`: the serial has no token id on its chain yet. */
export type NftState = 'unregistered' | 'ready' | NftTokenStatus

export type Serial = Pick<UserItemSerialDetailFragment, 'tokenId' | 'isNft'> & {
  nftToken: Pick<NftTokenDetailFragment, 'status'> | null
}

export function nftState(serial: Serial | undefined): NftState {
  const { tokenId, isNft, nftToken } = serial ?? {}
  if (!tokenId && !nftToken) return 'unregistered'
  if (!nftToken?.status) return isNft ? 'completed' : 'ready'
  // Whatever a newer service says of a token, it isn't to be issued again.
  return Object.values(NftTokenStatus).find((status) => status === nftToken.status) ?? 'processing'
}

export const shortTokenId = (tokenId: string) => (tokenId.length > 8 ? `${tokenId.slice(0, 5)}...` : tokenId)
