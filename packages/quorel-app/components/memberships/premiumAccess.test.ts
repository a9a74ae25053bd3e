import { expect, test } from 'vitest'
import { premiumAccess } from './premiumAccess'

const owing = { isMembershipPersonalInformationRequired: true }
const settled = { isMembershipPersonalInformationRequired: false }
const member = { patron: { isPersonalInformationRequired: false } }
const owingMember = { patron: { isPersonalInformationRequired: true } }

test.each([
  ['anybody, what is for all', { isPremium: false, artist: { patron: null } }, null, 'open'],
  ['a visitor', { isPremium: true, artist: { patron: null } }, null, 'membersOnly'],
  ['a member', { isPremium: true, artist: member }, settled, 'open'],
  [
    'a member of too low a plan',
    { isPremium: true, isAccessible: false, artist: member },
    settled,
    'membersOnly',
  ],
  [
    'the artist, who is no member',
    { isPremium: true, isAccessible: true, artist: { patron: null } },
    settled,
    'open',
  ],
  [
    'a member who owes information',
    { isPremium: true, isAccessible: true, artist: owingMember },
    owing,
    'personalInformation',
  ],
  [
    'that member, what is for all',
    { isPremium: false, isAccessible: true, artist: owingMember },
    owing,
    'open',
  ],
  [
    'that member, without access',
    { isPremium: true, isAccessible: false, artist: owingMember },
    owing,
    'membersOnly',
  ],
  [
    'a member who owes it to another artist',
    { isPremium: true, isAccessible: true, artist: member },
    owing,
    'open',
  ],
] as const)('%s', (_, content, user, expected) => {
  expect(premiumAccess(content, user)).toBe(expected)
})
