/*
 * Picks the full name, else the display name, else an empty string.
 */
import type { ConsoleUserDetailUserFragment } from '#/api/fragments/users.generated'

export const customerName = (user?: Pick<ConsoleUserDetailUserFragment, 'fullName' | 'displayName'> | null) =>
  user?.fullName || user?.displayName || ''
