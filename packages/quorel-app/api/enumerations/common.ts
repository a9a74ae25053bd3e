import type * as Schema from '#/schema/types.generated.ts'
import type { Members } from './members.ts'

export type OrderBy = Schema.OrderBy
export const OrderBy = {
  Asc: 'asc',
  Desc: 'desc',
} as const satisfies Members<OrderBy>
