import type { DeepPartial } from '@apollo/client/utilities'
import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import { createRuntimeConfig } from '#/shell/config/runtimeConfig'
import { tenant as demo } from '#/tenants/demo'
import { tenant as varno } from '#/tenants/varno'
import { type HomeArtist, homeCounts, offersMembership } from './homeSections'

const tenants = { demo, varno }

test.each<[DeepPartial<HomeArtist>, keyof typeof tenants, string]>([
  [{ paymentType: 'connect' }, 'demo', 'banner itemSale follower'],
  [{ paymentType: 'connect', subscription: {} }, 'demo', 'itemSale member follower'],
  [{ paymentType: 'billing' }, 'demo', 'itemSale follower'],
  [{ paymentType: 'connect' }, 'varno', 'follower'],
  [{ paymentType: 'connect', subscription: {} }, 'varno', 'follower'],
])('the home of %j in %s shows %s', (fields, tenant, expected) => {
  const artist = fixture<HomeArtist>(fields)
  const config = createRuntimeConfig(tenants[tenant], {})
  const counts = homeCounts(artist, config).map(({ label }) => label)
  expect([...(offersMembership(artist, config) ? ['banner'] : []), ...counts].join(' ')).toBe(expected)
})
