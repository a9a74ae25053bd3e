import { expect, test } from 'vitest'
import { createRuntimeConfig, type RuntimeConfig } from '#/shell/config/runtimeConfig'
import { tenant as demo } from '#/tenants/demo'
import { tenant as varno } from '#/tenants/varno'
import {
  type ConsoleMenuArtist,
  type ConsoleMenuEntry,
  consoleEarningsEntries,
  consoleMenuGridEntries,
} from './consoleMenuEntries'

function demoWith(modules: Partial<RuntimeConfig['modules']> = {}) {
  const config = createRuntimeConfig(demo, {})
  return { ...config, modules: { ...config.modules, ...modules } }
}
const varnoConfig = createRuntimeConfig(varno, {})
const titles = (entries: ConsoleMenuEntry[]) =>
  entries.map(({ title, notice }) => (notice ? `${title}!` : title)).join(' ')

test.each<[string, RuntimeConfig, string]>([
  ['demo', demoWith(), 'items collections missions liveStream events'],
  ['varno', varnoConfig, 'items collections missions liveStream'],
  [
    'a tenant without items, missions and events',
    demoWith({ item: false, mission: false, event: false }),
    'liveStream',
  ],
  [
    'an artist who may not broadcast',
    { ...demoWith({ item: false }), applicationKey: 'quorel', environment: 'production' },
    'missions events',
  ],
])('the areas of %s', (_, config, optional) => {
  expect(titles(consoleMenuGridEntries('artist', config))).toBe(
    `home officialInfo posts ${optional} data setting`,
  )
})

test.each<[ConsoleMenuArtist, string, RuntimeConfig, string]>([
  [{ paymentType: 'connect' }, 'demo', demoWith(), 'orders customerInfo revenue membership delivery'],
  [{ paymentType: 'billing' }, 'demo', demoWith(), 'orders customerInfo membership delivery'],
  [
    { paymentType: 'billing' },
    'pre-sales alone',
    demoWith({ membership: false }),
    'orders customerInfo delivery',
  ],
  [{ paymentType: 'billing' }, 'varno', varnoConfig, ''],
  [
    { paymentType: 'connect', hasArrangingDeliveryItems: true },
    'varno',
    varnoConfig,
    'orders customerInfo revenue delivery!',
  ],
])('the earnings of %j with %s', (artist, _, config, expected) => {
  expect(titles(consoleEarningsEntries(artist, config))).toBe(expected)
})
