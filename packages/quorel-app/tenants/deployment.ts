import type { TenantConfig } from '#/shell/config/tenantConfig'

/** What the build's settings say of a tenant: its organisation, its store entries and its hosts. */
export const deployment = {
  organizationId: import.meta.env.QUOREL_ORGANIZATION_ID ?? '',
  liveUpdateAppId: import.meta.env.QUOREL_LIVE_UPDATE_APP_ID ?? '',
  ios: { bundleId: import.meta.env.QUOREL_IOS_BUNDLE_ID, appId: import.meta.env.QUOREL_IOS_STORE_ID },
  android: { bundleId: import.meta.env.QUOREL_ANDROID_BUNDLE_ID },
  deeplinkUrl: import.meta.env.QUOREL_WEB_URL,
  applink: import.meta.env.QUOREL_APP_LINK_HOST ?? '',
  helpUrl: import.meta.env.QUOREL_HELP_URL,
  deeplinkDev: import.meta.env.QUOREL_DEEP_LINK_HOST_DEVELOPMENT,
  deeplinkStg: import.meta.env.QUOREL_DEEP_LINK_HOST_STAGING ?? '',
  deeplinkProd: import.meta.env.QUOREL_DEEP_LINK_HOST_PRODUCTION ?? '',
} satisfies Partial<TenantConfig>
