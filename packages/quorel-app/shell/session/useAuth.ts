import { useMemo } from 'react'
import { createAuthOperations } from './authOperations'
import { useCurrentUser } from './session'
import { isBoundWithSocialAccount } from './user'

export function useAuth() {
  const { user, loading, userClaims, changeSession } = useCurrentUser()
  const operations = useMemo(() => createAuthOperations(changeSession), [changeSession])
  return {
    user,
    loading,
    userClaims,
    isAuthenticated: !!user,
    isBoundWithSNS: isBoundWithSocialAccount(user),
    ...operations,
  }
}
