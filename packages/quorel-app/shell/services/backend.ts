import { getApp, getApps, initializeApp } from '@firebase/app'
import { getAuth, indexedDBLocalPersistence, initializeAuth } from '@firebase/auth'
import type { RuntimeConfig } from '#/shell/config/runtimeConfig.ts'
import { isNativeApp } from '#/shell/device/platform.ts'

type BackendSettings = RuntimeConfig['firebase']

// The hosted service names its hosts after the project.
export const toBackendOptions = ({ appId, projectId, apiKey, senderId, measurementId }: BackendSettings) => ({
  appId,
  projectId,
  apiKey,
  authDomain: `${projectId}.firebaseapp.com`,
  databaseURL: `https://${projectId}.firebaseio.com`,
  storageBucket: `${projectId}.appspot.com`,
  messagingSenderId: senderId,
  measurementId,
})

const identityAddress = import.meta.env.QUOREL_IDENTITY_URL

export function initBackendApp(settings: BackendSettings) {
  if (getApps().length) return
  const app = initializeApp(toBackendOptions(settings))
  // The web view drops what its default store holds when the phone runs short of space.
  if (isNativeApp()) initializeAuth(app, { persistence: indexedDBLocalPersistence })
  if (identityAddress) connectIdentity(new URL(identityAddress, location.href))
}

function connectIdentity({ protocol, host, pathname }: URL) {
  const { config } = getAuth()
  config.apiScheme = protocol.slice(0, -1)
  config.apiHost = host + pathname
  config.tokenApiHost = host + pathname
}

export const getBackendAuth = () => getAuth(getApp())
