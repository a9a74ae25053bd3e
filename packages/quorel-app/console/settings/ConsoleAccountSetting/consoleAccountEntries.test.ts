import { expect, test } from 'vitest'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { consoleAccountEntries } from './consoleAccountEntries'

const titles = (artist: object, tenant: object) =>
  consoleAccountEntries(
    { paymentType: 'connect', isBoundWithSNS: false, ...artist },
    { modules: { ...runtimeConfig.modules, nft: true }, platform: ['web'], applicationKey: 'wub', ...tenant },
  ).map(({ title }) => title)

const payouts = ['accountInformationSetting', 'businessInformationSetting']

test.each([
  [{ paymentType: 'billing' }, {}, payouts],
  [{ paymentType: undefined }, {}, payouts],
  [{ isBoundWithSNS: true }, {}, ['passwordSetting']],
  [{}, { platform: ['ios'] }, ['integrations']],
  [{}, { applicationKey: 'varno' }, ['integrations']],
  [{}, { modules: { nft: false } }, ['cryptoWalletSetting']],
])('the artist %j of the tenant %j lacks %j', (artist, tenant, lacking) => {
  const shown = titles(artist, tenant)
  expect(titles({}, {}).filter((title) => !shown.includes(title))).toEqual(lacking)
})
