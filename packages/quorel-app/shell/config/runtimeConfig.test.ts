import { describe, expect, test } from 'vitest'
import { createRuntimeConfig } from './runtimeConfig'
import { type TenantConfig, tenantConfig } from './tenantConfig'
import { canBroadcastLive, filterExcludedAccountReplies } from './tenantTraits'

const { modules } = tenantConfig.custom
const bare: TenantConfig = {
  theme: { dark: true },
  appName: 'Bare',
  organizationId: 'organization',
  version: '1.0',
  liveUpdateAppId: '',
  languages: ['ja'],
  platform: ['native'],
  custom: { modules },
  applink: '',
  storagePath: 'folder',
  dynamicLinkPrefix: '',
  deeplinkStg: '',
  deeplinkProd: '',
}

describe('runtime configuration', () => {
  test('a bare tenant record yields what its readers rely on', () => {
    expect(createRuntimeConfig(bare, {})).toMatchObject({
      applicationType: 'organization',
      applicationKey: '',
      artistId: '',
      tutorials: [],
      globalTabs: [],
      artistTabs: [],
      deepLinkUrl: '',
      helpUrl: '',
      appInfo: { ios: { bundleId: '', storeId: '' }, android: { bundleId: '' } },
    })
  })

  test.each([
    [undefined, 'fromRecord', 'fromRecord'],
    ['', 'fromRecord', 'fromRecord'],
    ['fromBuild', 'fromRecord', 'fromBuild'],
    ['', '', ''],
  ])('artist: build setting %j, record %j → %j', (setting, artistId, expected) => {
    const config = createRuntimeConfig({ ...bare, artistId }, { QUOREL_ARTIST_ID: setting })
    expect(config.artistId).toBe(expected)
  })

  test('assets come from the storage folder, the sharing image from the folder of the key', () => {
    const config = createRuntimeConfig(
      { ...bare, applicationKey: 'key' },
      { QUOREL_STORAGE_URL: 'https://files.example.com' },
    )
    expect(config.appStorageUrl).toBe('https://files.example.com/apps/folder/')
    expect(config.meta.ogImage).toBe('https://files.example.com/apps/key/images/og.png')
  })

  test('addresses without a host are on the own origin', () => {
    const config = createRuntimeConfig(bare, {
      QUOREL_GRAPHQL_URL: '/api',
      QUOREL_GRAPHQL_SOCKET_URL: '/api',
    })
    expect(config.coreApiUrl).toBe(`${location.origin}/api`)
    expect(config.coreApiSubscriptionUrl).toBe(`${location.origin.replace('http', 'ws')}/api`)
  })
})

test.each([
  { key: 'other', expected: true },
  { key: 'other', liveStream: false, userId: 'allowed', expected: false },
  { key: 'quorel', expected: false },
  { key: 'quorel', userId: 'anyone', environment: 'staging', expected: true },
  { key: 'quorel', userId: 'anyone', expected: false },
  { key: 'quorel', userId: 'allowed', expected: true },
])('live broadcast: $key, $userId, $environment → $expected', (given) => {
  const { key, liveStream = true, userId, environment = 'production', expected } = given
  const config = {
    ...createRuntimeConfig({ ...bare, applicationKey: key }, { QUOREL_ENVIRONMENT: environment }),
    modules: { ...modules, liveStream },
  }
  expect(canBroadcastLive(userId, config, ['allowed'])).toBe(expected)
})

test('replies of the excluded account are left out, those of nobody stay', () => {
  const reply = (id?: string) => ({ node: { responder: id ? { id } : null } })
  const post = { replies: { edges: [reply('bot'), reply('fan'), reply()], pageInfo: { hasNextPage: true } } }
  expect(filterExcludedAccountReplies(post, 'bot')).toEqual({
    replies: { edges: [reply('fan'), reply()], pageInfo: { hasNextPage: true } },
  })
  const withoutReplies = { id: 'post', replies: null }
  expect(filterExcludedAccountReplies(withoutReplies, 'bot')).toBe(withoutReplies)
})
