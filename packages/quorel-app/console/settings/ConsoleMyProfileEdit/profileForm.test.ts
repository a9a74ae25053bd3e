import { expect, test } from 'vitest'
import { validate } from '#/i18n/validation/validate'
import { consoleMyProfileSchema, snsLinkSchema, textLinkSchema, toProfileValues } from './profileForm'

const passes = (...check: Parameters<typeof validate>) => validate(...check).failures.length === 0

test.each([
  ['https://example.com/me?x=1', true],
  ['http://example.com', true],
  ['example.com', false],
  ['https:example.com', false],
  ['javascript:alert(1)', false],
  [' JavaScript://example.com/%0Aalert(1)', false],
  ['data:text/html,x', false],
])('%s as a link, in both dialogs: %s', (address, isValid) => {
  expect(passes(snsLinkSchema, { url: address })).toBe(isValid)
  expect(passes(textLinkSchema, { content: 'サイト', uri: address })).toBe(isValid)
})

test.each([
  ['https://example.com/星野?q=夜空', 'https://example.com/%E6%98%9F%E9%87%8E?q=%E5%A4%9C%E7%A9%BA'],
  ['https://例え.jp', 'https://%E4%BE%8B%E3%81%88.jp'],
  ['https://example.com/%E6%98%9F?q=a%20b', 'https://example.com/%E6%98%9F?q=a%20b'],
])('the link %s is saved as %s', (url, saved) =>
  expect(validate(snsLinkSchema, { url })).toMatchObject({ failures: [], values: { url: saved } }),
)

test.each([
  ['Aa_0'.repeat(5), true],
  ['a'.repeat(21), false],
  ['a-b', false],
  ['', false],
])('"%s" as an account id: %s', (accountId, isValid) => {
  const values = toProfileValues({ displayName: 'ひなた', accountId } as never)
  expect(passes(consoleMyProfileSchema, values)).toBe(isValid)
})

test('the networks with an address are listed in the order of their table', () => {
  const { sns } = toProfileValues({
    sns: { youtube: 'y', tiktok: '', twitter: 't', facebook: null },
  } as never)
  expect(sns).toEqual([
    { type: 'twitter', url: 't' },
    { type: 'youtube', url: 'y' },
  ])
})
