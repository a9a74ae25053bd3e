import { expect, test } from 'vitest'
import { toBannersInput, toBannerValues } from './bannerForm'

const slot = (tmpPath = '', externalUrl = '') => ({ tmpPath, link: { externalUrl, innerPath: '' } })

test.each([
  ['https://example.com/a', 'externalUrl'],
  ['Https://example.com/a', 'externalUrl'],
  ['/store', 'innerPath'],
  ['ftp://example.com', 'innerPath'],
])('the link %s is sent as %s, and comes back as it was typed', (text, field) => {
  const link = { externalUrl: null, innerPath: null, [field]: text }
  expect(toBannersInput({ slots: [slot('a', text)] }).banners).toEqual([{ tmpPath: 'a', link }])
  const stored = [{ link, thumbnail: { uri: 'a', mediumUri: 'smaller' } }]
  expect(toBannerValues(stored as never).slots).toEqual([slot('a', text), slot(), slot()])
})

test.each([
  [
    ['a', 'b', 'c'],
    ['c', 'b', 'a'],
  ],
  [
    ['a', '', 'c'],
    ['c', 'a'],
  ],
  [['', '', ''], []],
])('the slots %j are sent as %j', (paths, sent) => {
  const { banners } = toBannersInput({ slots: paths.map((path) => slot(path, '/store')) })
  expect(banners?.map(({ tmpPath }) => tmpPath)).toEqual(sent)
})
