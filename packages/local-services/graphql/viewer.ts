type Role = 'visitor' | 'guest' | 'fan' | 'artist'

export type Viewer = { id: string | null; role: Role }

type Token = { uid: string; claims: Record<string, unknown>; isAnonymous: boolean }

export function viewerOf(token: Token | null): Viewer {
  if (!token) return { id: null, role: 'visitor' }
  if (token.isAnonymous) return { id: token.uid, role: 'guest' }
  const organizations = Object.values((token.claims.orgs ?? {}) as Record<string, { artist?: boolean }>)
  return { id: token.uid, role: organizations.some(({ artist }) => artist) ? 'artist' : 'fan' }
}
