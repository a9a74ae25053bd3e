import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type OrganizationNotificationStatus = Schema.OrganizationNotificationStatus
export const OrganizationNotificationStatus = {
  Published: 'published',
  Archived: 'archived',
  Scheduled: 'scheduled',
} as const satisfies Members<OrganizationNotificationStatus>

export type ArtistCreateOrganizationNotificationStatus = Schema.ArtistCreateOrganizationNotificationStatus
export const ArtistCreateOrganizationNotificationStatus = {
  Published: 'published',
  Scheduled: 'scheduled',
} as const satisfies Members<ArtistCreateOrganizationNotificationStatus>
