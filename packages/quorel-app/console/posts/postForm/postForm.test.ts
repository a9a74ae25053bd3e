import { beforeAll, expect, test } from 'vitest'
import type { PostType } from '#/api/enumerations/posts'
import { fixture } from '#/api/fixture'
import { initTranslations } from '#/i18n/translations'
import { validate } from '#/i18n/validation/validate'
import { fromAccess, planChoices, toAccess } from './postAccess'
import { consolePostSchema, postFormDefaults } from './postSchemas'
import { type PostFormValues, toCreatePostInput, toEditValues, toUpdatePostInput } from './postValues'

beforeAll(() => initTranslations())

test.each([
  ['allUser', { isPremium: false, planId: null }],
  ['allMember', { isPremium: true, planId: null }],
  ['gold', { isPremium: true, planId: 'gold' }],
])('the access %s is stored as %o, and read from it', (access, stored) => {
  expect([fromAccess(access), toAccess(stored)]).toEqual([stored, access])
})

const plan = (planId: string, interval: 'month' | 'year') => ({ planId, interval, title: 'Own title' })
const products = [
  { title: 'Gold', plans: [plan('gold-year', 'year'), plan('gold-month', 'month')] },
  { title: 'Silver', plans: [plan('silver-year', 'year')] },
]
const offered = ['gold-month Gold', 'silver-year Silver']

test.each([
  ['products', { products, plans: [plan('old', 'month')] }, undefined, offered],
  ['plans alone', { products: [], plans: [plan('old', 'month')] }, undefined, ['old Own title']],
  ['no membership', null, undefined, []],
  ['a post for all members', { products }, { isPremium: true }, offered],
  ['a post for an offered plan', { products }, { isPremium: true, planId: 'gold-month' }, offered],
  [
    'a post for another plan',
    { products },
    { isPremium: true, planId: 'gold-year', planTitle: 'Gold' },
    [...offered, 'gold-year Gold'],
  ],
])('the plan choices with %s', (_, subscription, post, choices) => {
  const found = planChoices(...fixture<Parameters<typeof planChoices>>([subscription, post]))
  expect(found.map(({ planId, title }) => `${planId} ${title}`)).toEqual(choices)
})

const file = { tmpPath: 'tmp/1', fileUrl: 'https://files/1', name: 'one' }
const filled = (type: PostType, values: Partial<PostFormValues>) => ({
  ...postFormDefaults(type),
  content: 'a',
  ...values,
})

test.each<[PostType, Partial<PostFormValues>, string[]]>([
  ['text', { content: 'a'.repeat(10_000) }, []],
  ['text', { content: 'a'.repeat(10_001) }, ['content']],
  ['image', { content: '' }, ['content', 'resources']],
  ['image', { resources: Array(10).fill(file) }, []],
  ['image', { resources: Array(11).fill(file) }, ['resources']],
  ['video', {}, ['resource']],
  ['video', { resource: { ...file, videoId: 'id' } }, ['resource']],
  ['sound', {}, ['resource']],
])('a post of %s, case %#, fails where it should', (type, values, fields) => {
  const { failures } = validate(consolePostSchema(type), filled(type, values))
  expect(failures.map(({ path }) => path[0])).toEqual(fields)
})

test.each<[PostType, Partial<PostFormValues>, object]>([
  ['text', {}, { resource: {} }],
  ['image', { resources: [file], categoryId: 'c' }, { resources: [{ tmpPath: 'tmp/1' }], categoryId: 'c' }],
  ['video', { resource: file }, { resource: { tmpPath: 'tmp/1' } }],
  [
    'video',
    { resource: { videoId: 'id' }, membershipAccessPermission: 'gold' },
    { resource: { videoId: 'id' }, isPremium: true, planId: 'gold' },
  ],
  [
    'sound',
    { resource: { uri: file.fileUrl, name: 'one' }, publishedAt: new Date(0) },
    { resource: { uri: file.fileUrl }, status: 'scheduled', publishedAt: '1970-01-01T00:00:00.000Z' },
  ],
])('a post of %s, case %#, is sent without its previews', (resourceType, values, input) => {
  const checked = validate(consolePostSchema(resourceType), filled(resourceType, values))
  expect(checked.failures).toEqual([])
  expect(toCreatePostInput(checked.values)).toStrictEqual({
    ...{ resourceType, content: 'a', resources: [], categoryId: null, isPremium: false, withTwitter: false },
    ...{ status: 'published', publishedAt: null },
    ...input,
  })
})

test.each([
  ['scheduled', 9000],
  ['published', 1234],
] as const)('a %s post whose date was changed is sent with %i', (status, time) => {
  const post = { content: 'a', category: null, isPremium: false, planId: null, status, publishedAt: 1234 }
  const { publishedAt } = toUpdatePostInput({ ...toEditValues(post), publishedAt: new Date(9000) }, post)
  expect(publishedAt).toBe(new Date(time).toISOString())
})
