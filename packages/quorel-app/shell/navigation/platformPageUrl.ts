import { runtimeConfig } from '#/shell/config/runtimeConfig'

/** A page of the platform itself, the same for all tenants. */
export const platformPageUrl = (path: '/terms' | '/privacy_policy') => runtimeConfig.platformUrl + path
