import { useMemo } from 'react'
import { createAuthOperations } from './authOperations'
import { useCurrentUser } from './session'

const socialProviders = ['twitter.com', 'apple.com']

export function useAuth() {
  const { user, loading, userClaims, changeSession } = useCurrentUser()
  const operations = useMemo(() => createAuthOperations(changeSession), [changeSession])
  const [provider, ...others] = user?.providers ?? []
  return {
    user,
    loading,
    userClaims,
    isAuthenticated: !!user,
    isBoundWithSNS: others.length === 0 && socialProviders.includes(provider?.providerId ?? ''),
    ...operations,
  }
}
