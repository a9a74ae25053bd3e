import { ItemType } from '#/api/enumerations/items'
import type { ItemSelectBoxFragment } from '#/api/fragments/items.generated'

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
  item: Pick<ItemSelectBoxFragment, 'id' | 'type' | 'collection'>,
  { isNft, registeredIds }: CandidateRules,
) => !item.collection && !registeredIds.includes(item.id) && (!isNft || nftTypes.includes(item.type))
