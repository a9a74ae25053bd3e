import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type OrderBy = Schema.OrderBy
export const OrderBy = {
  Asc: 'asc',
  Desc: 'desc',
} as const satisfies Members<OrderBy>
