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

export type IdentityTokens = { accessToken?: string | null; expirationTime?: number | null }

type IdentityRecord = Pick<User, 'uid' | 'emailVerified' | 'isAnonymous'> &
  Partial<Pick<User, 'email' | 'displayName' | 'photoURL' | 'phoneNumber' | 'providerData'>>

/** A user as the identity library stores them. */
export type StoredUser = IdentityRecord & { stsTokenManager: IdentityTokens }

/** Under this key it does so in a browser. */
export const toStoredUserKey = (apiKey = '') => `firebase:authUser:${apiKey}:[DEFAULT]`

export function toAuthUser(user: IdentityRecord): AuthUser
export function toAuthUser(user: IdentityRecord | null | undefined): AuthUser | null
export function toAuthUser(user: IdentityRecord | null | undefined): AuthUser | null {
  if (!user) return null
  return {
    uid: user.uid,
    email: user.email ?? undefined,
    emailVerified: user.emailVerified,
    displayName: user.displayName ?? '',
    avatarUrl: user.photoURL ?? undefined,
    phoneNumber: user.phoneNumber ?? undefined,
    providers: (user.providerData ?? []).map(({ displayName, providerId }) => ({ displayName, providerId })),
    isAnonymous: user.isAnonymous,
    isSigned: !user.isAnonymous,
  }
}

export function toUserClaims(claims: Record<string, unknown> | null | undefined): UserClaims | null {
  return claims ? { orgs: claims.orgs as UserClaims['orgs'] } : null
}

/** What an identity token says, expired or not. Nothing here relies on its signature: the services check it. */
export function readToken(token: string | null | undefined): Record<string, unknown> | null {
  const payload = token?.split('.')[1]
  if (!payload) return null
  const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'))
  return JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0))))
}

/**
 * Undefined for a token that has to be renewed first; a request takes a moment too. `index.html` has this as text, so
 * it uses nothing from outside itself.
 */
export const usableToken = ({ accessToken, expirationTime }: IdentityTokens, reserve = 30_000) =>
  accessToken && Date.now() < (expirationTime ?? 0) - reserve ? accessToken : undefined

export const isArtistOf = (organizationId: string, claims: UserClaims | null) =>
  Boolean(claims?.orgs?.[organizationId]?.artist)

export const hasPassword = (user: AuthUser | null) =>
  !!user?.providers.some(({ providerId }) => providerId === 'password')

const socialProviders: (string | null)[] = ['twitter.com', 'apple.com']

// Without another way in, such a user can't be asked for a password.
export const isBoundWithSocialAccount = (user: AuthUser | null) =>
  user?.providers.length === 1 && socialProviders.includes(user.providers[0]!.providerId)
