// What `loadIdentity` fetches: all that needs the identity library.
export { createAuthOperations } from './authOperations'
export { currentToken, readUserClaims, waitForIdentityUser, waitForReloadedUser } from './identity'
