import type { NftTokenStatus } from '#/api/enumerations/owned-items'

/** `unregistered`: the serial has no token id on its chain yet. */
export type NftState = 'unregistered' | 'ready' | NftTokenStatus

interface Serial {
  tokenId?: string | null
  isNft?: boolean | null
  nftToken?: { status?: NftTokenStatus | null } | null
}

export function nftState({ tokenId, isNft, nftToken }: Serial = {}): NftState {
  if (!tokenId && !nftToken) return 'unregistered'
  if (isNft) return 'completed'
  return nftToken?.status ?? 'ready'
}

export const shortTokenId = (tokenId: string) => (tokenId.length > 8 ? `${tokenId.slice(0, 5)}...` : tokenId)
