import { getApp, getApps, initializeApp } from '@firebase/app'
import {
  type Auth,
  connectAuthEmulator,
  getAuth,
  indexedDBLocalPersistence,
  initializeAuth,
} from '@firebase/auth'
import type { RuntimeConfig } from '#/shell/config/runtimeConfig'
import { isNativeApp } from '#/shell/device/platform'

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

// Without one the library speaks to the hosted service.
const identityAddress = import.meta.env.QUOREL_IDENTITY_URL
const uploadAddress = import.meta.env.QUOREL_UPLOAD_URL

export function initBackendApp(settings: BackendSettings) {
  if (getApps().length) return
  const app = initializeApp(toBackendOptions(settings))
  // The web view drops what its default store holds when the phone runs short of space.
  if (isNativeApp()) initializeAuth(app, { persistence: indexedDBLocalPersistence })
  loadSignInFrameLater(getAuth())
  if (identityAddress)
    connectAuthEmulator(getAuth(), new URL(identityAddress, location.href).origin, { disableWarnings: true })
}

type Resolver = { _shouldInitProactively: boolean; _initialize: (auth: Auth) => Promise<unknown> }

// On phones and in Safari the library would load the frame of the sign-in windows before it tells who is
// signed in. Here the frame comes afterwards.
function loadSignInFrameLater(auth: Auth & { _popupRedirectResolver?: Resolver | null }) {
  const resolver = auth._popupRedirectResolver
  if (!resolver?._shouldInitProactively) return
  Object.defineProperty(resolver, '_shouldInitProactively', { value: false })
  void auth
    .authStateReady()
    .then(() => resolver._initialize(auth))
    .catch(() => undefined)
}

export const getBackendAuth = () => getAuth(getApp())

/** The object storage; its client comes with the first upload. */
export async function loadBackendStorage() {
  const library = await import('@firebase/storage')
  const storage = library.getStorage(getApp())
  if (uploadAddress) {
    const { hostname, port } = new URL(uploadAddress, location.href)
    library.connectStorageEmulator(storage, hostname, Number(port) || 80)
  }
  return { storage, ...library }
}
