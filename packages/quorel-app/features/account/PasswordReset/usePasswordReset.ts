import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { useAuth } from '#/shell/session/useAuth'
import { usePasswordResetCode } from './usePasswordResetCode'

export const usePasswordReset = createPageHook(() => {
  const { email, verifiedCode, loading } = usePasswordResetCode()
  const { confirmPasswordReset } = useAuth()
  const { t } = useTranslator('firebase')
  return {
    state: { email, loading },
    actions: {
      async onSubmitPasswordReset(password: string) {
        if (!verifiedCode) throw new Error(t('auth.errors.auth/invalid-action-code'))
        await confirmPasswordReset(verifiedCode, password)
      },
    },
  }
})
