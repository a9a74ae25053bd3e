import type { User } from '@firebase/auth'

export type AuthUser = {
  uid: string
  email?: string
  emailVerified: boolean
  displayName: string
  avatarUrl?: string
  phoneNumber?: string
  providers: { displayName: string | null; providerId: string | null }[]
  isAnonymous: boolean
  isSigned: boolean
}

export type UserClaims = { orgs?: Record<string, { artist?: boolean }> }

export function toAuthUser(user: User): AuthUser
export function toAuthUser(user: User | null | undefined): AuthUser | null
export function toAuthUser(user: User | null | undefined): AuthUser | null {
  if (!user) return null
  return {
    uid: user.uid,
    email: user.email ?? undefined,
    emailVerified: user.emailVerified,
    displayName: user.displayName ?? '',
    avatarUrl: user.photoURL ?? undefined,
    phoneNumber: user.phoneNumber ?? undefined,
    providers: user.providerData.map(({ displayName, providerId }) => ({ displayName, providerId })),
    isAnonymous: user.isAnonymous,
    isSigned: !user.isAnonymous,
  }
}

export function toUserClaims(claims: Record<string, unknown> | null | undefined): UserClaims | null {
  return claims ? { orgs: claims.orgs as UserClaims['orgs'] } : null
}

export const isArtistOf = (organizationId: string, claims: UserClaims | null) =>
  Boolean(claims?.orgs?.[organizationId]?.artist)

export const hasPassword = (user: AuthUser | null) =>
  !!user?.providers.some(({ providerId }) => providerId === 'password')

const socialProviders: (string | null)[] = ['twitter.com', 'apple.com']

// Without another way in, such a user can't be asked for a password.
export const isBoundWithSocialAccount = (user: AuthUser | null) =>
  user?.providers.length === 1 && socialProviders.includes(user.providers[0]!.providerId)
