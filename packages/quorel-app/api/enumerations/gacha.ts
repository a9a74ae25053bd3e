import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type GachaRollAlgorithm = Schema.GachaRollAlgorithm
export const GachaRollAlgorithm = {
  Limitless: 'limitless',
  Limited: 'limited',
} as const satisfies Members<GachaRollAlgorithm>

export type GachaRollType = Schema.GachaRollType
export const GachaRollType = {
  GachaTicket: 'gacha_ticket',
  PrepaidPoint: 'prepaid_point',
} as const satisfies Members<GachaRollType>
