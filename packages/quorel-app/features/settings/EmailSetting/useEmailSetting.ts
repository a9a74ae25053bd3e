import { useEmailVerification } from '#/components/credentials/useEmailVerification'
import { createPageHook } from '#/components/page'
import { setMailInput } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'
import { hasPassword } from '#/shell/session/user'

export const useEmailSetting = createPageHook(() => {
  const { user, updateEmail } = useAuth()
  const { router, routerPages } = useRouteNavigation()
  const { sendCode } = useEmailVerification()

  async function sendVerificationMail(email: string) {
    await sendCode(email)
    await setMailInput(email)
    if (router.isHere()) router.push(routerPages.MailAuth)
  }

  return {
    state: { email: user?.email ?? '', hasPassword: hasPassword(user) },
    actions: { updateEmail, sendVerificationMail },
  }
})
