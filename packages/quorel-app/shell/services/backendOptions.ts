import type { RuntimeConfig } from '#/shell/config/runtimeConfig'

// The hosted service names its hosts after the project.
export const toBackendOptions = ({
  appId,
  projectId,
  apiKey,
  senderId,
  measurementId,
}: RuntimeConfig['firebase']) => ({
  appId,
  projectId,
  apiKey,
  authDomain: `${projectId}.firebaseapp.com`,
  databaseURL: `https://${projectId}.firebaseio.com`,
  storageBucket: `${projectId}.appspot.com`,
  messagingSenderId: senderId,
  measurementId,
})
