import { afterEach, expect, test, vi } from 'vitest'
import { toEntryItems, toSlots } from './entrySlots'
import { buildBannerRequest, generateBannerImage, type ImageTemplate } from './generateBannerImage'

afterEach(() => vi.unstubAllGlobals())

test.each([
  [
    { common: { count: 3 }, rare: { count: 2 }, superrare: { count: 1 } },
    'superrare_1+ rare_1+ rare_2+ common_1 common_2 common_3',
  ],
  [{ common: { count: 1 }, rare: { count: 0 }, superrare: null }, 'common_1'],
  [null, ''],
])('the slots of %j, "+" with a benefit', (counts, expected) => {
  expect(
    toSlots(counts)
      .map(({ id, hasBenefit }) => id + (hasBenefit ? '+' : ''))
      .join(' '),
  ).toBe(expected)
})

test('a card is entered with its benefit, or as a wallpaper of its front', async () => {
  const items = {
    rare_1: { front: 'one', benefit: { uri: 'tmp/1', name: 'song.m4a', type: 'audio' as const } },
    rare_2: { front: 'two', benefit: null },
    common_1: { front: 'no longer asked for' },
  }
  const register = async (path: string, name = 'unnamed') => `${path} ${name}`
  const card = { rarity: 'rare', thumbnailBack: 'back' }
  const slots = toSlots({ common: null, rare: { count: 2 }, superrare: null })
  expect(await toEntryItems(slots, { items }, { rare: 'back' }, register)).toEqual({
    rare: [
      { ...card, type: 'audio', thumbnail: 'one', resourceId: 'tmp/1 song.m4a' },
      {
        ...card,
        type: 'wallpaper',
        thumbnail: 'two',
        wallpaperResources: { wallpaperResourceId: 'two unnamed' },
      },
    ],
  })
})

type Element = [elementName: string, type: string, value: string | null]
const template = (...elements: Element[]) =>
  ({
    templateId: '../a b',
    templateFormatName: null,
    overrideElements: elements.map(([elementName, type, value]) => ({ elementName, type, value })),
  }) as ImageTemplate
const photo = new Blob(['abc'], { type: 'image/jpeg' })
const encoded = { image_encoded: 'data:image/jpeg;base64,YWJj' }

test.each<[string, Element[], Blob | undefined, object]>([
  ['no elements', [], photo, {}],
  [
    'no values',
    [
      ['a', 'text', null],
      ['b', 'image', null],
    ],
    undefined,
    { a: { payload: '' }, b: { image_url: '' } },
  ],
  [
    'a photo',
    [
      ['a', 'image', 'x'],
      ['b', 'image', null],
      ['c', 'text', 'y'],
    ],
    photo,
    { a: encoded, b: encoded, c: { payload: 'y' } },
  ],
  [
    'a name twice, another type',
    [
      ['a', 'text', 'x'],
      ['a', 'image', 'y'],
      ['b', 'shape', 'z'],
    ],
    undefined,
    { a: { image_url: 'y' } },
  ],
])('the request with %s', async (_, elements, given, expected) => {
  expect(await buildBannerRequest(template(...elements), given)).toEqual({
    template_format_name: '',
    elements: expected,
  })
})

test.each([
  [500, async () => Response.json({ image: { url: 'half' } }, { status: 500 })],
  [200, async () => Response.json({ image: {} })],
  [0, () => Promise.reject(new TypeError('Failed to fetch'))],
])(
  'a generation without a picture fails with the status %i and nothing of the request',
  async (status, answer) => {
    const fetch = vi.fn((_: string) => answer())
    vi.stubGlobal('fetch', fetch)
    const error = await generateBannerImage(template(), photo).catch((error) => error)
    expect(error).toBeInstanceOf(Error)
    expect({ ...error }).toEqual({ status })
    expect(fetch.mock.calls[0]?.[0]).toMatch(/\/banner-builder\/\.\.%2Fa%20b\/generate$/)
  },
)
