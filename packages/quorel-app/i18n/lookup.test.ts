import { gzipSync } from 'node:zlib'
import english from 'virtual:texts/en'
import japanese from 'virtual:texts/ja'
import { afterEach, describe, expect, test } from 'vitest'
import { type Catalogues, lookUp, type TextOptions, type Texts } from './lookup'
import { withTenantTexts } from './tenantTexts'
import { i18n } from './translations'

const catalogues: Catalogues = {
  ja: {
    common: { gacha: 'ガチャ', cancel: '閉じる', mission: 'ミッション', days_other: '{{count}}日' },
    screen: { title: '画面', only: '日本語だけ', cancel: 'やめる', period: '期間' },
  },
  en: {
    common: { gacha: 'Gacha', cancel: 'Cancel' },
    screen: {
      title: 'Screen',
      empty: '',
      draw: 'No $t(common:gacha, lowercase) of {{name}}',
      loud: '$t(title, uppercase) $t(title, italic)',
      period_one: '{{count}} month until {{-end}}',
      period_other: '{{count}} months until {{- end}}',
      'location.uri': 'Map',
      location: 'Place',
      group: { 'item.id': 'Reward', 'It failed.': 'Sentence' },
    },
  },
}

test.each<[string, string | undefined, TextOptions?]>([
  ['title', 'Screen'],
  ['only', '日本語だけ'],
  ['cancel', 'やめる'],
  ['gacha', 'Gacha'],
  ['mission', 'ミッション'],
  ['nowhere', undefined],
  ['constructor', undefined],
  ['empty', ''],
  ['common:cancel', 'Cancel'],
  ['cancel', 'Cancel', { ns: 'common' }],
  ['period', '1 month until 1/1', { count: 1, end: '1/1' }],
  ['period', '2 months until 1/1', { count: 2, end: '1/1' }],
  ['days', '1日', { count: 1 }],
  ['location.uri', 'Map'],
  ['group.item.id', 'Reward'],
  ['group.It failed.', 'Sentence'],
  ['draw', "No gacha of R&B's <b>", { name: "R&B's <b>" }],
  ['draw', 'No gacha of $t(title) {{end}}', { name: '$t(title) {{end}}', end: 'x' }],
  ['draw', 'No gacha of '],
  ['loud', 'SCREEN Screen'],
])('%s reads "%s"', (key, text, options) => {
  expect(lookUp(catalogues, 'en', 'screen', key, options)).toBe(text)
})

test("a tenant's texts replace common ones and add to namespaces", () => {
  const texts = withTenantTexts(catalogues.ja!, { gacha: 'くじ', metaTitle: 'Shop', screen: { title: '店' } })
  const read = (key: string) => lookUp({ ja: texts }, 'ja', 'screen', key)
  expect(['gacha', 'cancel', 'metaTitle', 'title', 'only'].map(read)).toEqual([
    'くじ',
    'やめる',
    'Shop',
    '店',
    '日本語だけ',
  ])
})

describe('translator', () => {
  afterEach(() => i18n.changeLanguage('ja'))

  test('takes the first key with a text, then the default, then the key', () => {
    const message: string = 'common:no such text'
    expect(i18n.t([message, 'ok'])).toBe('OK')
    expect(i18n.t(message, 'instead')).toBe('instead')
    expect(i18n.t(message)).toBe('no such text')
    expect(i18n.t('Error: it broke' as string)).toBe('Error: it broke')
  })

  test('the last language asked for stays, also while texts are still on their way', async () => {
    await Promise.all([i18n.changeLanguage('en'), i18n.changeLanguage('ja')])
    expect(i18n.language).toBe('ja')
  })
})

describe.each([
  ['ja', japanese],
  ['en', english],
] as const)('the %s texts', (language, texts) => {
  const leaves = (group: Texts): string[] =>
    Object.values(group).flatMap((value) => (typeof value === 'string' ? value : leaves(value)))

  test('refer only to texts that exist', () => {
    const missing = Object.entries(texts).flatMap(([namespace, group]) =>
      leaves(group as Texts)
        .flatMap((text) => [...text.matchAll(/\$t\(([^),]+)/g)].map(([, key]) => key!))
        .filter((key) => !lookUp({ ja: japanese, en: english }, language, namespace, key)),
    )
    expect(missing).toEqual([])
  })

  test('fit into 70 kB on the way', () => {
    expect(gzipSync(JSON.stringify(texts)).length).toBeLessThan(70_000)
  })
})
