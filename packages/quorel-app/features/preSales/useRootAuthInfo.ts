import { useEffect, useState } from 'react'
import { getStoredJson, setStoredItem } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'

/** What the link to a restricted sale carries. */
export type RootAuthInfo = Partial<Record<'preSaleId' | 'clientId' | 'token', string>>

export const getRootAuthInfo = () =>
  getStoredJson<RootAuthInfo>('rootAuthInfo').catch((): RootAuthInfo => ({}))

/** The values of the address, else those of the last link; undefined until they are known. */
export function useRootAuthInfo(): RootAuthInfo | undefined {
  const { preSaleId, clientId, token } = useRouteNavigation().router.query
  const isLink = !!(preSaleId && clientId && token)
  const { loading } = useCurrentUser()
  const [stored, setStored] = useState<RootAuthInfo>()

  useEffect(() => {
    // A start that finds another user empties the device first.
    if (loading) return
    if (isLink) void setStoredItem('rootAuthInfo', { preSaleId, clientId, token })
    else void getRootAuthInfo().then(setStored)
  }, [loading, isLink, preSaleId, clientId, token])

  if (loading) return undefined
  return isLink ? { preSaleId, clientId, token } : stored
}
