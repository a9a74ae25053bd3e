import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { createRuntimeConfig } from '#/shell/config/runtimeConfig'
import { tenant as demo } from '#/tenants/demo'
import { tenant as solo } from '#/tenants/solo'
import { tenant as varno } from '#/tenants/varno'
import { type SideMenuViewer, sideMenuEntries } from './sideMenuEntries'

const tenants = { demo, solo, varno }
const guest = { account: { isAnonymous: true } }
type Viewer = Parameters<typeof fixture<SideMenuViewer>>[0]

const fan = { account: { isAnonymous: false }, user: {} }
const artist = { ...fan, isArtist: true }

const entriesFor = (viewer: Viewer, tenant: keyof typeof tenants = 'demo') =>
  sideMenuEntries(fixture<SideMenuViewer>(viewer), createRuntimeConfig(tenants[tenant], {}))

const all = 'home wallet ownedItems pickup cart tradeRequest manager setting notification'

test.each<[string, keyof typeof tenants, Viewer, string]>([
  ['visitor', 'demo', { account: null }, ''],
  ['guest', 'demo', guest, all],
  ['fan', 'demo', fan, all],
  ['artist', 'demo', artist, `${all} console`],
  ['fan', 'solo', fan, all],
  ['fan', 'varno', fan, 'home wallet ownedItems tradeRequest manager setting notification'],
  ['artist', 'varno', artist, 'home wallet ownedItems tradeRequest manager setting notification console'],
])('side menu of a %s in %s', (_, tenant, viewer, titles) => {
  expect(
    entriesFor(viewer, tenant)
      .map(({ title }) => title)
      .join(' '),
  ).toBe(titles)
})

test.each<[string, Viewer['user'], string]>([
  ['nothing', {}, ''],
  ['a delivery', { hasUnappliedDeliveryItems: true }, 'manager'],
  ['a payment', { hasWaitingPaymentItems: true }, 'manager'],
  ['a raffle payment', { hasWaitingResaleRafflePaymentItems: true }, 'manager'],
  ['information for a membership', { isMembershipPersonalInformationRequired: true }, 'manager setting'],
  ['a notification', { unreadNotificationCount: 1 }, 'notification'],
])('%s waits: dots at the entries that lead there', (_, user, titles) => {
  const dotted = entriesFor({ ...fan, user }).filter(({ dot }) => dot)
  expect(dotted.map(({ title }) => title).join(' ')).toBe(titles)
})
