import type { FirebaseApp } from '@firebase/app'
import {
  type Auth,
  connectAuthEmulator,
  getAuth,
  indexedDBLocalPersistence,
  initializeAuth,
} from '@firebase/auth'
import { isNativeApp } from '#/shell/device/platform'
import { rememberSignIn } from '#/shell/device/signInMark'
import { getBackendApp } from './backendApp'

// Without one the library speaks to the hosted service.
const identityAddress = import.meta.env.QUOREL_IDENTITY_URL
const uploadAddress = import.meta.env.QUOREL_UPLOAD_URL

function setUpAuth(app: FirebaseApp) {
  // The web view drops what its default store holds when the phone runs short of space.
  const auth = isNativeApp() ? initializeAuth(app, { persistence: indexedDBLocalPersistence }) : getAuth(app)
  loadSignInFrameLater(auth)
  if (identityAddress)
    connectAuthEmulator(auth, new URL(identityAddress, location.href).origin, { disableWarnings: true })
  auth.onAuthStateChanged((user) => rememberSignIn(user !== null))
  return auth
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

let auth: Auth | undefined

export function getBackendAuth() {
  const app = getBackendApp()
  if (auth?.app !== app) auth = setUpAuth(app)
  return auth
}

/** The object storage; its client comes with the first upload. */
export async function loadBackendStorage() {
  const library = await import('@firebase/storage')
  const storage = library.getStorage(getBackendAuth().app)
  if (uploadAddress) {
    const { hostname, port } = new URL(uploadAddress, location.href)
    library.connectStorageEmulator(storage, hostname, Number(port) || 80)
  }
  return { storage, ...library }
}
