// @vitest-environment node
import { afterEach, expect, test, vi } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createGraphqlService } from './graphqlService.ts'

const { fan, artist } = demoUids
const service = createGraphqlService({
  readToken: (token) => ({
    uid: String(token),
    claims: token === artist ? { orgs: { demo: { artist: true } } } : {},
    isAnonymous: false,
  }),
})

async function ask(who: string, query: string) {
  const { data, errors } = JSON.parse(JSON.stringify(await service.answer({ query }, who)))
  const { exception, code } = errors?.[0].extensions ?? {}
  return { ...data, refused: exception?.details?.[0].path[0] ?? code }
}
const change = (mutation: string) => ask(artist, `mutation { ${mutation} }`)

afterEach(() => vi.useRealTimers())

test('a scheduled post reaches fans at its time, and can then no longer be put off', async () => {
  const time = Date.now() + 60_000
  const { createPost } = await change(
    `createPost(inputs: { content: "あとで", status: scheduled, publishedAt: "${new Date(time).toISOString()}" }) { id }`,
  )
  const seen = `{ post(id: "${createPost.id}") { status }
    artist(id: "${artist}") { posts(status: [scheduled, published]) { edges { node { id } } } } }`
  expect(JSON.stringify(await ask(fan, seen))).not.toContain(createPost.id)
  expect((await ask(fan, seen)).post).toBeNull()

  vi.setSystemTime(time)
  const later = await ask(fan, seen)
  expect([later.post.status, later.artist.posts.edges[0].node.id]).toEqual(['published', createPost.id])
  const putOff = await change(
    `updatePost(postId: "${createPost.id}", inputs: { publishedAt: "2099-01-01" }) { id }`,
  )
  expect(putOff.refused).toBe('publishedAt')
})

test.each([
  ['createPost(inputs: { content: "a", resourceType: image, resources: [] }) { id }', 'resources'],
  [
    'createPost(inputs: { content: "a", resourceType: video, resource: { tmpPath: "tmp/0" } }) { id }',
    'resource',
  ],
  ['createPost(inputs: { content: "a", categoryId: "mizuki-category-0" }) { id }', 'categoryId'],
  ['createPost(inputs: { content: "a", isPremium: true, planId: "mizuki-premium-month" }) { id }', 'planId'],
  ['updatePost(postId: "mizuki-post-1", inputs: { content: "a" }) { id }', 'NOT_FOUND'],
  ['artistCreatePostCategory(inputs: { name: "日常" }) { __typename }', 'name'],
  [
    'artistUpdatePostCategory(inputs: { categoryId: "hinata-category-1", name: "日常" }) { __typename }',
    'name',
  ],
  [
    'artistUpdatePostCategory(inputs: { categoryId: "hinata-category-0", name: "日常" }) { __typename }',
    undefined,
  ],
])('%s is refused at %s', async (mutation, refused) => {
  expect((await change(mutation)).refused).toBe(refused)
})

test('posts follow their category’s name, and are freed when it goes', async () => {
  const read = async () =>
    (await ask(fan, '{ post(id: "hinata-post-3") { categoryId category { name } } }')).post
  await change(
    'artistUpdatePostCategory(inputs: { categoryId: "hinata-category-2", name: "ツアー" }) { __typename }',
  )
  expect((await read()).category.name).toBe('ツアー')
  await change('artistRemovePostCategory(inputs: { categoryId: "hinata-category-2" }) { __typename }')
  expect(await read()).toEqual({ categoryId: null, category: null })
})
