import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { UserConnectionFragment } from '#/api/fragments/users.generated'
import { tenant as demo } from '#/tenants/demo'
import { tenant as solo } from '#/tenants/solo'
import { tenant as varno } from '#/tenants/varno'
import { profileMenuEntries, profileShortcuts } from './profileEntries'

const titles = (entries: readonly { title: string }[]) => entries.map(({ title }) => title).join(' ')

test.each([
  ['demo', demo, 'pickup ownedItem cart applyTrade'],
  ['solo', solo, 'pickup ownedItem cart applyTrade'],
  ['varno', varno, 'ownedItem applyTrade'],
])('%s has the shortcuts of its modules', (_, tenant, expected) =>
  expect(titles(profileShortcuts(tenant.custom))).toBe(expected),
)

test('the console is for artists, the wallet for tenants with points', () => {
  const withoutPoints = { modules: { ...demo.custom.modules, prepaidPoint: undefined } }
  expect(titles(profileMenuEntries({ isArtist: false }, demo.custom))).toBe('wallet config manager')
  expect(titles(profileMenuEntries({ isArtist: true }, withoutPoints))).toBe('console config manager')
})

test.each([
  ['isMembershipPersonalInformationRequired', 'config manager'],
  ['hasUnappliedDeliveryItems', 'manager'],
  ['hasWaitingPaymentItems', 'manager'],
  ['unreadNotificationCount', ''],
])('%s puts a dot on "%s"', (field, expected) => {
  const entries = profileMenuEntries(
    { isArtist: true, user: fixture<UserConnectionFragment>({ [field]: true }) },
    demo.custom,
  )
  expect(titles(entries.filter(({ dot }) => dot))).toBe(expected)
})
