import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { ArtistTopArtistFragment } from './ArtistTop.generated'
import { benefitContent, hasActivePlan } from './membershipBenefit'

const membership = fixture<NonNullable<ArtistTopArtistFragment['subscription']>>({
  products: [
    { content: 'closed', plans: [{ planId: 'old', status: 'closed' }] },
    { content: 'standard', plans: [{ planId: 's', status: 'active' }] },
    { content: 'premium', plans: [null as never, { planId: 'p', status: 'active' }] },
  ],
})

test.each([
  ['nobody', null, 'standard'],
  ['a member without a plan', {}, 'standard'],
  ['a member', { subscription: { planId: 'p' } }, 'premium'],
  ['a member of a closed plan', { subscription: { planId: 'old' } }, 'closed'],
])('what %s reads of the benefits', (_, patron, content) => {
  expect(benefitContent(membership, patron)).toBe(content)
})

test('only plans that can be joined count', () => {
  expect(hasActivePlan(membership)).toBe(true)
  expect(hasActivePlan({ products: membership.products?.slice(0, 1) ?? null })).toBe(false)
  expect(hasActivePlan(null)).toBe(false)
})
