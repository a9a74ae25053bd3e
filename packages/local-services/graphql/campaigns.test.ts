// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

const service = createTestService()

async function ask<Data>(query: string, uid = demoUids.fan) {
  const { data, errors } = await service.answer({ query }, uid)
  expect(errors).toBeUndefined()
  return data as Data
}

test("on an artist's pages a campaign shows that artist's place, and ranks that artist's fans", async () => {
  type Place = { artistId?: string; point: number }
  const rankings = (artist = '') =>
    ask<Record<'artists' | 'users', { myRank: Place; ranker: Place[] }>>(`{
      artists: campaignRanking(inputs: { code: "campaign-1", type: artist ${artist} }) {
        ... on ArtistCampaignRanking { myRank { artistId point } } }
      users: campaignRanking(inputs: { code: "campaign-1", type: user ${artist} }) {
        ... on UserCampaignRanking { ranker { point } } } }`)
  const { artists, users } = await rankings(`artistId: "${otherArtistUids.mizuki}"`)
  expect(artists.myRank.artistId).toBe(otherArtistUids.mizuki)
  expect(users.ranker.reduce((sum, { point }) => sum + point, 0)).toBe(artists.myRank.point)
  expect((await rankings()).users.ranker.length).toBeGreaterThan(users.ranker.length)
})

test('a device is kept once, for whoever registered it last', async () => {
  const register = 'mutation { addRegistrationTokenForOrganization(token: "phone") { id } }'
  for (const uid of [demoUids.fan, demoUids.newFan, demoUids.newFan]) await ask(register, uid)
  const tokensOf = (uid: string) => service.store.get('User', uid)?.pushTokens
  expect([demoUids.fan, demoUids.newFan].map(tokensOf)).toEqual([[], ['phone']])
})
