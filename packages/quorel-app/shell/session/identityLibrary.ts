// What `loadIdentity` fetches: all that needs the identity library.
export { createAuthOperations } from './authOperations'
export {
  currentToken,
  dropUser,
  endsSession,
  readRenewedUser,
  renewToken,
  waitForIdentityUser,
  waitForStoredUser,
} from './identity'
