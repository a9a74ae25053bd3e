import { createGraphqlService } from './graphqlService.ts'

/** A fresh demo world for a test, where a user's id is their token and everybody has the same role. */
export function createTestService(role: 'fan' | 'artist' = 'fan') {
  const claims = { orgs: { organization: { artist: role === 'artist' } } }
  const service = createGraphqlService({
    readToken: (uid) => (uid ? { uid, claims, isAnonymous: false } : null),
  })
  return {
    ...service,
    /** The answer as a client reads it. */
    ask: async (query: string, uid?: string) =>
      JSON.parse(JSON.stringify(await service.answer({ query }, uid))),
  }
}
