import { gql } from '@apollo/client'
import { expect, test } from 'vitest'
import { createCache } from './cache'

const product = (fields: object, ...plans: object[]) => ({
  __typename: 'MembershipSubscriptionProduct',
  ...fields,
  plans: plans.map((plan) => ({ __typename: 'MembershipSubscriptionPlan', ...plan })),
})
const ofProducts = (fields: string) => gql`{ artist(id: "a") { id subscription { products { ${fields} } } } }`
const answer = (products: object[]) => ({
  artist: { __typename: 'Artist', id: 'a', subscription: { __typename: 'MembershipSubscription', products } },
})

const prices = ofProducts('productId plans { planId amount }')
const statuses = ofProducts('content plans { planId status }')
const gold = product({ productId: 'gold' }, { planId: 'g', amount: 900 })
const silver = product({ productId: 'silver' }, { planId: 's', amount: 300 })
const status = (planId: string) => product({ content: '' }, { planId, status: 'active' })

test.each([
  ['the same entries', [status('g'), status('s')], [gold, silver]],
  ['another order', [status('s'), status('g')], [silver, gold]],
  ['an entry less', [status('s')], [silver]],
  ['a new entry in the place of an old one', [status('new'), status('s')], undefined],
])('prices stay with their plans when another query brings %s', (_, later, expected) => {
  const cache = createCache()
  cache.writeQuery({ query: prices, data: answer([gold, silver]) })
  cache.writeQuery({ query: statuses, data: answer(later) })
  expect(cache.readQuery({ query: statuses })).toEqual(answer(later))
  expect(cache.readQuery({ query: prices })).toEqual(expected ? answer(expected) : null)
})

test('an entry whose key fits two stored ones takes the fields of neither', () => {
  const cache = createCache()
  const twins = ['old', 'new'].map((planId) => ({ planId, amount: 900 }))
  cache.writeQuery({ query: prices, data: answer([product({ productId: 'gold' }, ...twins)]) })
  cache.writeQuery({
    query: ofProducts('productId plans { amount }'),
    data: answer([product({ productId: 'gold' }, { amount: 900 })]),
  })
  expect(cache.readQuery({ query: prices })).toBeNull()
})
