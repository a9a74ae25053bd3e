import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type EventFilter = Schema.EventFilter
export const EventFilter = {
  All: 'all',
  Finished: 'finished',
  Upcoming: 'upcoming',
  Ongoing: 'ongoing',
} as const satisfies Members<EventFilter>

export type EventHeldStatus = Schema.EventHeldStatus
export const EventHeldStatus = {
  All: 'all',
  Finished: 'finished',
  Upcoming: 'upcoming',
  Ongoing: 'ongoing',
  OngoingUpcoming: 'ongoing_upcoming',
} as const satisfies Members<EventHeldStatus>

export type EventStatus = Schema.EventStatus
export const EventStatus = {
  Published: 'published',
  Unpublished: 'unpublished',
  Archived: 'archived',
} as const satisfies Members<EventStatus>

export type PickupTicketFilter = Schema.PickupTicketFilter
export const PickupTicketFilter = {
  All: 'all',
  Used: 'used',
  Unused: 'unused',
} as const satisfies Members<PickupTicketFilter>

export type UserPickupTicketFilter = Schema.UserPickupTicketFilter
export const UserPickupTicketFilter = {
  All: 'all',
  Used: 'used',
  Unused: 'unused',
  Expired: 'expired',
} as const satisfies Members<UserPickupTicketFilter>
