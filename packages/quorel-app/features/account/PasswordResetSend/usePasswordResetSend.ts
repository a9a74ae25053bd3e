import { createPageHook } from '#/components/page'
import { useAuth } from '#/shell/session/useAuth'

export const usePasswordResetSend = createPageHook(() => {
  const { sendPasswordResetEmail } = useAuth()
  return { state: {}, actions: { onSubmitPasswordResetSend: sendPasswordResetEmail } }
})
