import { ItemType } from '#/api/enumerations/items'

const nftTypes: unknown[] = [
  ItemType.Audio,
  ItemType.Video,
  ItemType.Magazine,
  ItemType.Wallpaper,
  ItemType.Avatar,
]

export interface CandidateRules {
  isNft: boolean
  registeredIds: readonly string[]
}

export const isCandidate = (
  item: { id: string; type?: ItemType | null; collection?: object | null },
  { isNft, registeredIds }: CandidateRules,
) => !item.collection && !registeredIds.includes(item.id) && (!isNft || nftTypes.includes(item.type))
