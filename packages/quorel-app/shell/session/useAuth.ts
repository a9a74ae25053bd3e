import { useMemo } from 'react'
import type { createAuthOperations } from './authOperations'
import { type Library, loadIdentity } from './loadIdentity'
import { outsideAnswer } from './outsideAnswer'
import { type ChangeSession, useCurrentUser } from './session'
import { isBoundWithSocialAccount } from './user'

type Operations = ReturnType<typeof createAuthOperations>

// How each operation gets the library. The start asks for a redirect's result, and mustn't fetch it for that.
const loaders: Record<keyof Operations, () => Promise<Library | null>> = {
  loginWithEmail: loadIdentity,
  signInAnonymously: loadIdentity,
  signInWithApple: loadIdentity,
  signInWithTwitter: loadIdentity,
  getRedirectResult: async () => (outsideAnswer.isFromProvider ? loadIdentity() : null),
  logout: loadIdentity,
  signOut: loadIdentity,
  getUserClaims: loadIdentity,
  reloadUser: loadIdentity,
  linkEmail: loadIdentity,
  unlinkEmail: loadIdentity,
  linkTwitter: loadIdentity,
  unLinkTwitter: loadIdentity,
  updateEmail: loadIdentity,
  updateEmailSocial: loadIdentity,
  updatePassword: loadIdentity,
  sendPasswordResetEmail: loadIdentity,
  verifyPasswordResetCode: loadIdentity,
  confirmPasswordReset: loadIdentity,
}

const operationsOnDemand = (changeSession: ChangeSession) =>
  Object.fromEntries(
    Object.entries(loaders).map(([name, load]) => [
      name,
      async (...values: unknown[]) => {
        const operations = (await load())?.createAuthOperations(changeSession)
        return operations ? Reflect.apply(operations[name as keyof Operations], operations, values) : null
      },
    ]),
  ) as Operations

export function useAuth() {
  const { user, loading, userClaims, changeSession } = useCurrentUser()
  const operations = useMemo(() => operationsOnDemand(changeSession), [changeSession])
  return {
    user,
    loading,
    userClaims,
    isAuthenticated: !!user,
    isBoundWithSNS: isBoundWithSocialAccount(user),
    ...operations,
  }
}
