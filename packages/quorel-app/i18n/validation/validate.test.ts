import { afterEach, expect, test } from 'vitest'
import { i18n, textsOf } from '../translations'
import { translateLabel, translateMessage } from './fieldTexts'
import { type SchemaBuilder, toFieldErrors, validate } from './validate'
import { validationPatterns } from './validationPatterns'

afterEach(() => i18n.changeLanguage('ja'))

const item: SchemaBuilder = (joi) => ({
  title: joi.string().max(3),
  price: joi.number().min(100),
  unitName: joi.string().allow('').optional(),
  metadata: joi.object({ ticket: joi.object({ note: joi.string(), description: joi.string().optional() }) }),
})
const valid = { title: 'ab', price: '300', metadata: { ticket: { note: 'x' } } }
const messagesOf = (values: object) =>
  validate(item, { ...valid, ...values }, textsOf('consoleItemCreate')).failures.map(({ message }) => message)

test.each<[string, object, string[], string[]]>([
  ['a missing field', { title: undefined }, ['アイテム名は必須です。'], ['Item Name is required.']],
  [
    'an empty text',
    { title: '' },
    ['アイテム名は空白にできません'],
    ['Item Name is not allowed to be empty.'],
  ],
  [
    'every failure at once',
    { title: 'abcd', price: 5 },
    ['アイテム名は 3 文字以下です。', '価格は100以上の値です。'],
    ['Item Name shall be less than 3 characters long.', 'Price shall be greater than or equal to 100.'],
  ],
  [
    'a field inside groups',
    { metadata: { ticket: { note: '' } } },
    ['注意事項は空白にできません'],
    ['Notes is not allowed to be empty.'],
  ],
  [
    'a field that the form lacks',
    { other: 1 },
    ['otherは入力できない項目です。'],
    ['other is not an accepted field.'],
  ],
])('%s', async (_, values, japanese, english) => {
  expect(messagesOf(values)).toEqual(japanese)
  await i18n.changeLanguage('en')
  expect(messagesOf(values)).toEqual(english)
})

test('values come converted, and a failure of a rule names what was typed', () => {
  expect(validate(item, valid)).toEqual({ values: { ...valid, price: 300 }, failures: [] })

  const login: SchemaBuilder = (joi) => ({ email: joi.string().pattern(validationPatterns.email).min(9) })
  const { failures } = validate(login, { email: 'A@B.JP' }, 'login')
  expect(toFieldErrors(failures)).toEqual({
    email: { type: 'string.pattern.base', message: 'メールアドレス : "A@B.JP" は形式が誤っています。' },
  })
})

const everything: SchemaBuilder = (joi) => ({
  text: joi.string().allow('').max(5).optional(),
  name: joi.string().optional(),
  body: joi.paragraphs().max(8).optional(),
  password: joi.password().optional(),
  email: joi.email().optional(),
  code: joi.digits().length(6).optional(),
  phone: joi.phoneNumber().optional(),
  price: joi.number().integer().optional(),
  date: joi.date().allow(null).optional(),
  day: joi.day().raw().optional(),
})

test.each<[string, unknown, unknown]>([
  ['text', ' abcde\n', 'abcde'],
  ['text', '\u3000\u200b', ''],
  ['name', ' \u3000', 'string.empty'],
  ['name', '\u3164', 'string.empty'],
  ['name', '\u{1f3f4}\u{e0067}\u{e0062}\u{e007f}', '\u{1f3f4}\u{e0067}\u{e0062}\u{e007f}'],
  ['name', '\u3000花子', '花子'],
  ['body', ' \n\u3000花が\n\u3000咲く\u3000\n', '\u3000花が\n\u3000咲く'],
  ['body', '\u3000\n', 'string.empty'],
  ['password', ' secret ', ' secret '],
  ['email', ' fan@example.com\u3000', 'fan@example.com'],
  ['code', ' １２３ 456 ', '123456'],
  ['phone', '０９０ー１２３４ー５６７８', '09012345678'],
  ['phone', '+81 (90) 1234-5678', '+819012345678'],
  ['phone', 'abc', 'string.pattern.base'],
  ['phone', '1234567890123456', 'string.max'],
  ['price', ' ３００ ', 300],
  ['price', '１，２００', 1200],
  ['price', '￥1,200', 1200],
  ['price', '1,200 円', 1200],
  ['price', '12,00', 'number.base'],
  ['price', '1e3', 'number.base'],
  ['price', '0x10', 'number.base'],
  ['price', '1.5', 'number.integer'],
  ['price', '', 'number.base'],
  ['date', null, null],
  ['date', 'Invalid Date', 'date.base'],
  ['day', '2030/2/30x', 'date.base'],
])('in a form, the %s %j is %j', (name, typed, expected) => {
  const { values, failures } = validate(everything, { [name]: typed })
  expect(failures[0]?.type ?? values[name]).toBe(expected)
})

test('a group keeps the failures inside it', () => {
  const schema: SchemaBuilder = (joi) => ({
    link: joi
      .object({ uri: joi.string(), text: joi.string().optional(), path: joi.string().optional() })
      .xor('text', 'path'),
  })
  const { failures } = validate(schema, { link: { uri: '' } })
  expect(toFieldErrors(failures)).toMatchObject({
    link: { type: 'object.missing', uri: { type: 'string.empty' } },
  })
})

test('labels and messages follow references and keys with dots', async () => {
  expect(translateLabel('consoleCollectionEdit.title')).toBe('タイトル')
  expect(translateMessage('consoleItemCreate.stock.custom.over')).toBe('アイテム在庫数を超えています')
  await i18n.changeLanguage('en')
  expect(translateLabel('consoleCollectionEdit.title')).toBe('Title')
  expect(translateMessage('consoleItemCreate.stock.custom.over')).toBe('More than the stock of the item')
})

test.each([
  ['name@example.com', true],
  ['Write to name@example.com today', true],
  ['name@example', false],
  ['name@Example.com', false],
  ['NAME@EXAMPLE.COM', false],
])('is %j an e-mail address: %s', (text, accepted) => {
  expect(validationPatterns.email.test(text)).toBe(accepted)
})
