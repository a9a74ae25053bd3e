// @vitest-environment node
import { expect, test } from 'vitest'
import { demoUids } from '../accounts.ts'
import { createTestService } from './testService.ts'

const service = createTestService('artist')
const ask = (query: string) => service.ask(query, demoUids.artist)
const add = (collection: string, item: string) =>
  `addItemToCollection(collectionId: "${collection}", itemId: "${item}")`

test.each([
  [add('console-empty', 'hinata-collection-1-item-1'), 'ALREADY_EXISTS'],
  [add('console-nft-sales', 'console-loose-merch'), 'INVALID_ITEM_TYPE'],
  [add('mizuki-collection-1', 'console-unsold'), 'NOT_FOUND'],
  ['removeItemFromCollection(collectionId: "console-empty", itemId: "console-ended-item")', 'NOT_FOUND'],
  ['removeCollection(id: "console-nft-sales")', 'NFT_COLLECTION'],
])('%s is refused', async (call, reason) => {
  const { errorCode, code } = (await ask(`mutation { ${call} { id } }`)).errors[0].extensions
  expect(errorCode ?? code).toBe(reason)
})

test('the demo artist has more than a page of collections, and no loose item on the first page', async () => {
  const { data } = await ask(`{ artistCollections { pageInfo { hasNextPage } }
    artistItems { edges { node { ... on Item { collection { id } } } } } }`)
  expect(data.artistCollections.pageInfo.hasNextPage).toBe(true)
  expect(data.artistItems.edges).not.toContainEqual({ node: { collection: null } })
})
