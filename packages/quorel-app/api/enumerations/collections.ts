import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type CollectionStatus = Schema.CollectionStatus
export const CollectionStatus = {
  Published: 'published',
  Unpublished: 'unpublished',
  Archived: 'archived',
} as const satisfies Members<CollectionStatus>

export type NftSalesType = Schema.NftSalesType
export const NftSalesType = {
  NftSales: 'nft_sales',
  UserActivation: 'user_activation',
} as const satisfies Members<NftSalesType>
