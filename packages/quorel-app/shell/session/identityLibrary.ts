// What `loadIdentity` fetches: all that needs the identity library.
export { endSignIn } from '#/shell/services/backend'
export { createAuthOperations } from './authOperations'
export { followGuest } from './followGuest'
export {
  currentToken,
  endsSession,
  readRenewedUser,
  renewToken,
  waitForIdentityUser,
  waitForStoredUser,
} from './identity'
