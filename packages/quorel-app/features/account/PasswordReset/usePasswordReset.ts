import { createPageHook } from '#/components/page'
import { useAuth } from '#/shell/session/useAuth'
import { usePasswordResetCode } from './usePasswordResetCode'

export const usePasswordReset = createPageHook(() => {
  const { email, verifyCode, loading } = usePasswordResetCode()
  const { confirmPasswordReset } = useAuth()
  return {
    state: { email, loading },
    actions: {
      // The first check may have failed for want of a network alone.
      onSubmitPasswordReset: async (password: string) => confirmPasswordReset(await verifyCode(), password),
    },
  }
})
