import { gql } from '@apollo/client'
import { expect, test } from 'vitest'
import { createCache } from './cache'
import { storeInPieces } from './storeInPieces'

const query = gql`
  query Home($artistId: ID!) {
    artist(id: $artistId) { __typename id displayName }
    ...Lists
  }
  fragment Lists on Query {
    items(artistId: $artistId) { __typename edges { __typename node { __typename id title } } }
    gachas(artistId: $artistId) { __typename edges { __typename node { __typename id title } } }
  }
`
const variables = { artistId: 'a' }
const list = (__typename: string, id: string) => ({
  __typename: `${__typename}Connection`,
  edges: [{ __typename: `${__typename}Edge`, node: { __typename, id, title: id } }],
})
const data = {
  artist: { __typename: 'Artist', id: 'a', displayName: 'Mizuki' },
  items: list('Item', 'i'),
  gachas: list('Gacha', 'g'),
}

test('the pieces of an answer make up the whole', async () => {
  const cache = createCache()
  expect(await storeInPieces(cache, query, variables, data, () => true)).toBe(true)
  const whole = cache.readQuery<typeof data>({ query, variables }, true)
  expect(whole).toEqual(data)
})

test('the rest of an answer is for nobody once its user has gone', async () => {
  const cache = createCache()
  let left = 2
  expect(await storeInPieces(cache, query, variables, data, () => left-- > 0)).toBe(false)
  expect(Object.keys(cache.extract())).toEqual(expect.arrayContaining(['Artist:a', 'Item:i']))
  expect(cache.extract()).not.toHaveProperty(['Gacha:g'])
})
