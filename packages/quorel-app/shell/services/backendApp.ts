import { getApps, initializeApp } from '@firebase/app'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { toBackendOptions } from './backendOptions'

/** The app object of identity, storage and analytics. Whichever of them arrives first makes it. */
export const getBackendApp = () => getApps()[0] ?? initializeApp(toBackendOptions(runtimeConfig.firebase))
