// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids, otherArtistUids } from '../accounts.ts'
import { createGraphqlService } from './graphqlService.ts'

const claims = { orgs: { organization: { artist: true } } }
const service = createGraphqlService({
  readToken: (uid) => ({ uid: String(uid), claims, isAnonymous: false }),
})
const ask = async (query: string, uid: string = demoUids.artist) =>
  JSON.parse(JSON.stringify(await service.answer({ query }, uid)))
const itemCount = () => service.store.filter('Item', () => true).length

async function enter(id: string, { artistId = demoUids.artist as string, lastFile = '' } = {}) {
  const { data } = await ask('mutation { file: createResource(filePath: "/photo", name: "photo") { id } }')
  const card = (file: string) =>
    `[{ type: wallpaper, thumbnail: "/photo", wallpaperResources: { wallpaperResourceId: "${file || data.file.id}" } }]`
  const items = `{ superrare: ${card('')}, rare: ${card('')}, common: ${card(lastFile)} }`
  const { errors } = await ask(
    `mutation { entryCampaign(id: "${id}", inputs: { artistId: "${artistId}", items: ${items} }) { id } }`,
  )
  return errors?.[0].extensions.errorCode ?? errors?.[0].extensions.code
}

test.each([
  ['ALREADY_ENTERED', 'campaign-1', {}],
  ['ENTRY_CLOSED', 'campaign-2', {}],
  ['ENTRY_CONDITION_NOT_MET', 'campaign-13', {}],
  ['FORBIDDEN', 'campaign-16', { artistId: otherArtistUids.mizuki }],
  ['NOT_FOUND', 'campaign-16', { lastFile: 'unknown' }],
])('an entry that is refused with %s makes no card', async (code, id, options) => {
  const before = itemCount()
  expect(await enter(id, options)).toBe(code)
  expect(itemCount()).toBe(before)
})

test('an entry counts for its artist alone', async () => {
  expect(await enter('campaign-16')).toBeUndefined()
  const isEntry = async (uid: string) =>
    (await ask('{ campaign(code: "campaign-16") { isEntry } }', uid)).data.campaign.isEntry
  expect([await isEntry(demoUids.artist), await isEntry(otherArtistUids.mizuki)]).toEqual([true, false])
})
