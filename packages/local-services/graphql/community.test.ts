// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { fanIds } from './seeds/artists.ts'
import { createTestService } from './testService.ts'

const service = createTestService()
const { fan, newFan, artist } = demoUids
const standardMember = fanIds[3]!

async function ask(who: string, query: string) {
  const answer = await service.ask(query, who)
  return { ...answer.data, details: answer.errors?.[0].extensions.exception?.details }
}

test.each([
  ['the standard plan', 'mizuki-post-4', [true, true, false]],
  ['the higher plan', 'mizuki-post-10', [true, false, false]],
  ['any member', 'mizuki-post-16', [true, true, false]],
])('a post for %s opens to those who pay enough', async (_, id, expected) => {
  const read = async (who: string) => (await ask(who, `{ post(id: "${id}") { isAccessible } }`)).post
  const posts = await Promise.all([fan, standardMember, newFan].map(read))
  expect(posts.map(({ isAccessible }) => isAccessible)).toEqual(expected)
})

test('a thread for members is not there for others, a deleted one for nobody', async () => {
  const read = async (who: string, id: string) =>
    (await ask(who, `{ artistThreadChannel(id: "${id}") { id } }`)).artistThreadChannel
  expect(await read(fan, 'hinata-thread-5')).not.toBeNull()
  expect(await read(newFan, 'hinata-thread-5')).toBeNull()
  await ask(fan, 'mutation { archiveArtistThreadChannel(id: "mizuki-thread-1") { id } }')
  expect(await read(fan, 'mizuki-thread-1')).toBeNull()
})

test('what a blocked user wrote goes for the one who blocks alone', async () => {
  const read = `{
    item(id: "hinata-collection-1-item-2") { commentCount }
    post(id: "hinata-post-2") { replyCount }
    artistThreadChannels(inputs: { artistId: "${artist}" }, pageInput: { limit: 50 }) { pageInfo { hits } }
    artist(id: "${artist}") { isBlocked }
  }`
  const before = await ask(fan, read)
  for (const id of [fanIds[1], artist]) await ask(newFan, `mutation { blockUser(id: "${id}") { id } }`)
  expect(await ask(newFan, read)).toEqual({
    item: { commentCount: before.item.commentCount - 1 },
    post: { replyCount: before.post.replyCount - 1 },
    artistThreadChannels: { pageInfo: { hits: before.artistThreadChannels.pageInfo.hits - 1 } },
    artist: { isBlocked: true },
  })
  expect(await ask(fan, read)).toEqual(before)
})

test.each([
  ['', 'string.empty'],
  ['  ', undefined],
  ['x'.repeat(200), undefined],
  ['x'.repeat(201), 'string.max'],
])('a comment is refused only when empty or too long (%#)', async (content, type) => {
  for (const mutation of [
    `createItemComment(id: "hinata-collection-1-item-3", inputs: { content: "${content}" })`,
    `replyPost(inputs: { postId: "hinata-post-1", content: "${content}" })`,
  ]) {
    const { details } = await ask(fan, `mutation { ${mutation} { id } }`)
    expect(details?.[0]).toEqual(type && expect.objectContaining({ path: ['content'], type }))
  }
})
