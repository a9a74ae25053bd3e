// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

const service = createTestService()

test.each([
  ['event(id: "festival-draft") { id }', otherArtistUids.ryo_kanzaki, 'festival-draft'],
  ['collection(id: "mizuki-collection-5") { id }', otherArtistUids.mizuki, 'mizuki-collection-5'],
  ['item(id: "mizuki-collection-5-item-1") { id }', otherArtistUids.mizuki, 'mizuki-collection-5-item-1'],
  ['item(id: "mizuki-collection-1-item-20") { salesStatus }', otherArtistUids.mizuki, 'active'],
  ['mission(id: "mission-draft") { id }', otherArtistUids.mizuki, 'mission-draft'],
  [
    'mission(id: "mission-endless") { content { ... on QuizContent { answer } } }',
    otherArtistUids.mizuki,
    '星',
  ],
])('%s is for its artist alone', async (field, artist, secret) => {
  const learns = async (uid?: string) => {
    const { data, errors } = await service.answer({ query: `{ ${field} }` }, uid)
    expect(errors).toBeUndefined()
    return JSON.stringify(data).includes(secret)
  }
  const viewers = [undefined, demoUids.fan, demoUids.artist, artist]
  expect(await Promise.all(viewers.map(learns))).toEqual([false, false, false, true])
})
