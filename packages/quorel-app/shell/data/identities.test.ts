import { expect, test } from 'vitest'
import { createCache } from './cache'

test.each([
  [{ __typename: 'UserItem', id: '1', user: { __typename: 'User', id: 'me' } }, 'UserItem:1-me'],
  [{ __typename: 'UserItem', id: '1' }, 'UserItem:1'],
  [{ __typename: 'UserCollection', id: '1', userId: 'me' }, 'UserCollection:1-me'],
  [{ __typename: 'Card', front: { uri: 'f' }, back: { uri: 'b' } }, 'Card:f'],
  [{ __typename: 'Card', front: { uri: null }, back: { uri: 'b' } }, 'Card:b'],
  [{ __typename: 'PrepaidPointBalance', prepaidPointId: 'p' }, 'PrepaidPointBalance:p'],
  [{ __typename: 'Resource', id: '1', uri: 'r' }, 'Resource:r'],
  [{ __typename: 'ItemMetadataDetail', id: '1' }, undefined],
  [{ __typename: 'EntryCampaignRanking', id: '1' }, undefined],
  [{ __typename: 'RankingUser', id: '1' }, undefined],
  [{ __typename: 'Fee', id: '1', fee: 500 }, undefined],
  [{ __typename: 'MissionRewardGachaTicket', id: '1', count: 3 }, undefined],
  [{ __typename: 'ItemCollectContentItem', itemId: '1' }, undefined],
  [{ __typename: 'Artist', id: '1' }, 'Artist:1'],
  [{ __typename: 'SkuSettings' }, undefined],
])('%j is stored as %s', (object, identity) => {
  expect(createCache().identify(object)).toBe(identity)
})
