import type { PlanRelationship } from '#/schema/types.generated'
import { findProductByPlanId } from '#/shell/data/memberships'
import type { Platform } from '#/shell/device/platform'
import type { ArtistMembershipQuery } from './ArtistMembership.generated'

export type PlanAction =
  'proceed' | 'joinInApp' | 'upgrade' | 'downgrade' | 'withdraw' | 'explainKonbiniUpgrade' | 'changePayment'

// A phone's store sells joins alone: a change bought there would be a second membership.
const actions: Partial<Record<PlanRelationship, { web: PlanAction; phone?: PlanAction }>> = {
  unjoined: { web: 'proceed', phone: 'joinInApp' },
  upper: { web: 'upgrade' },
  lower: { web: 'downgrade' },
  forLeave: { web: 'withdraw' },
  forJoinedUpper: { web: 'withdraw' },
  forJoinedLower: { web: 'withdraw' },
  konbini_upper: { web: 'explainKonbiniUpgrade' },
  konbini_lower: { web: 'changePayment' },
}

/** What a press on a plan's button leads to. */
export function planAction(relationship: PlanRelationship | null | undefined, platform: Platform) {
  const action = actions[relationship || 'unjoined']
  return (platform !== 'web' && action?.phone) || action?.web
}

export type MembershipArtist = NonNullable<ArtistMembershipQuery['artist']>

/** The product that the user holds or is paying for. An expired payment counts as none. */
export function activeProductOf(artist: MembershipArtist) {
  const pending = artist.pendingPurchasePatron
  const pendingPlanId = pending?.status === 'failed' ? undefined : pending?.metadata?.membership?.planId
  return findProductByPlanId(artist, pendingPlanId || artist.patron?.subscription?.planId)
}
