import { expect, test } from 'vitest'
import { createRuntimeConfig } from '#/shell/config/runtimeConfig'
import type { Platform } from '#/shell/device/platform'
import { tenant as demo } from '#/tenants/demo'
import { tenant as solo } from '#/tenants/solo'
import { tenant as varno } from '#/tenants/varno'
import { accountSettingEntries } from './AccountSetting/accountSettingEntries'
import { settingEntries } from './Setting/settingEntries'

const tenants = { demo, solo, varno }
const configOf = (tenant: keyof typeof tenants) => createRuntimeConfig(tenants[tenant], {})
const titles = (entries: { title: string }[]) => entries.map(({ title }) => title)

test.each<[keyof typeof tenants, Platform, string[]]>([
  ['demo', 'web', ['pushNotification']],
  ['demo', 'ios', ['paymentMethod']],
  ['solo', 'web', ['pushNotification', 'autoFollowSettings']],
  ['varno', 'android', ['paymentMethod']],
])('settings of %s on %s leave out %j', (tenant, platform, hidden) => {
  const all = [
    'accountSetting',
    'paymentMethod',
    'pushNotification',
    'emailNotification',
    'autoFollowSettings',
    'privacySettings',
    'languageSetting',
    'guideUser',
    'inquiry',
  ]
  expect(titles(settingEntries(platform, configOf(tenant)))).toEqual(
    all.filter((title) => !hidden.includes(title)),
  )
})

test.each<[keyof typeof tenants, string[]]>([
  ['demo', ['bankCreate', 'integration']],
  ['solo', ['bankCreate', 'integration']],
  ['varno', []],
])('account settings of %s add %j to the common ones', (tenant, added) => {
  const common = ['emailAddressSetting', 'passwordSetting', 'personalInfoSetting', 'deliveryAddressSetting']
  expect(titles(accountSettingEntries(configOf(tenant)))).toEqual([...common, ...added, 'deactivation'])
})

test('a tenant may hide the integrations that its browser version could have', () => {
  const hiding = { ...configOf('demo'), applicationKey: 'tessivar' }
  expect(titles(accountSettingEntries(hiding))).not.toContain('integration')
})
