import { useEffect, useEffectEvent, useState } from 'react'
import { useMessage } from '#/i18n/messages'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'

const unknown = { email: '', verifiedCode: '' }

/** Asks whose address the code of the mailed link belongs to. */
export function usePasswordResetCode() {
  const { oobCode } = useRouteNavigation().router.query
  const { verifyPasswordResetCode } = useAuth()
  const { showError } = useMessage()
  const [account, setAccount] = useState(unknown)
  const [loading, setLoading] = useState(!!oobCode)

  const verify = useEffectEvent(async (code: string, isCurrent: () => boolean) => {
    setAccount(unknown)
    setLoading(true)
    try {
      const email = await verifyPasswordResetCode(code)
      if (isCurrent()) setAccount({ email, verifiedCode: code })
    } catch (error) {
      if (isCurrent()) showError(error)
    } finally {
      if (isCurrent()) setLoading(false)
    }
  })

  useEffect(() => {
    if (!oobCode) return
    let current = true
    void verify(oobCode, () => current)
    return () => {
      current = false
    }
  }, [oobCode])

  return { ...account, loading }
}
