import { expect, test } from 'vitest'
import { validate } from '#/i18n/validation/validate'
import {
  collectionCreateDefaults,
  consoleCollectionCreateSchema as creating,
  defaultNftSetting,
  consoleCollectionEditSchema as editing,
} from './collectionValues'

const filled = { ...collectionCreateDefaults, title: '題', description: '説明', thumbnailPath: 'tmp/1' }
const royalty = (value: string) => ({ nft: { ...defaultNftSetting, chains: [{ royalty: value }] } })

test.each([
  [creating, { title: 'あ'.repeat(100), description: 'あ'.repeat(500) }, []],
  [creating, { title: 'あ'.repeat(101), description: 'あ'.repeat(501) }, ['title', 'description']],
  [creating, royalty('0'), []],
  [creating, royalty('10.5'), ['royalty']],
  [creating, royalty(''), ['royalty']],
  [editing, royalty('20'), []],
  [editing, royalty('21'), ['royalty']],
  [editing, { thumbnailPath: '' }, ['thumbnailPath']],
])('limits of the form, case %#', (schema, change, refused) => {
  expect(validate(schema, { ...filled, ...change }).failures.map(({ path }) => path.at(-1))).toEqual(refused)
})
