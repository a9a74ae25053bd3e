import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type MembershipPlanInterval = Schema.MembershipPlanInterval
export const MembershipPlanInterval = {
  Month: 'month',
  Year: 'year',
} as const satisfies Members<MembershipPlanInterval>

export type MembershipPlanStatus = Schema.MembershipPlanStatus
export const MembershipPlanStatus = {
  Active: 'active',
  Closed: 'closed',
  Inactive: 'inactive',
  Stopped: 'stopped',
} as const satisfies Members<MembershipPlanStatus>
