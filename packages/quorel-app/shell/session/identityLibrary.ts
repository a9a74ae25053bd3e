// What `loadIdentity` fetches: all that needs the identity library.
export { createAuthOperations } from './authOperations'
export { readUserClaims, waitForIdentityUser, waitForReloadedUser } from './identity'
