import { useEffect, useEffectEvent, useState } from 'react'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'

const unknown = { email: '', verifiedCode: '' }

/** Asks whose address the code of the mailed link belongs to. */
export function usePasswordResetCode() {
  const { oobCode = '' } = useRouteNavigation().router.query
  const { verifyPasswordResetCode } = useAuth()
  const { showError } = useMessage()
  const { t } = useTranslator('firebase')
  const [known, setKnown] = useState(unknown)
  const [checked, setChecked] = useState('')
  const account = known.verifiedCode === oobCode ? known : unknown

  async function verifyCode() {
    if (!oobCode) throw new Error(t('auth.errors.auth/invalid-action-code'))
    if (account.verifiedCode) return account.verifiedCode
    setKnown({ email: await verifyPasswordResetCode(oobCode), verifiedCode: oobCode })
    return oobCode
  }

  const verify = useEffectEvent(() =>
    verifyCode()
      .catch(showError)
      .finally(() => setChecked(oobCode)),
  )
  useEffect(() => {
    if (oobCode) void verify()
  }, [oobCode])

  return { ...account, verifyCode, loading: checked !== oobCode }
}
