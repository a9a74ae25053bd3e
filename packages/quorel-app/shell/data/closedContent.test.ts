// @vitest-environment node
import { gql } from '@apollo/client'
import { expect, test } from 'vitest'
import { createCache } from './cache'

const query = gql`
  query {
    artist(id: "hinata") {
      id
      patron {
        id
      }
    }
  }
`
const post = { __typename: 'Post', id: 'post', isAccessible: false }
const fragment = gql`
  fragment Closed on Post {
    isAccessible
  }
`

/** Whether the closed post is still known as closed, after answers that hold these memberships. */
async function staysClosed(...patronIds: (string | null)[]) {
  const cache = createCache()
  cache.writeFragment({ fragment, data: post })
  for (const id of patronIds) {
    const patron = id && { __typename: 'Patron', id }
    cache.writeQuery({ query, data: { artist: { __typename: 'Artist', id: 'hinata', patron } } })
    await Promise.resolve()
  }
  return cache.readFragment({ id: 'Post:post', fragment }) !== null
}

test('a membership that began elsewhere has closed posts asked for anew', async () => {
  expect(await staysClosed(null, 'patron')).toBe(false)
  expect(await staysClosed(null, null)).toBe(true)
  expect(await staysClosed('patron', 'patron')).toBe(true)
})
