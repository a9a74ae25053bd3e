import { useEffect, useEffectEvent } from 'react'
import { useEmailVerification } from '#/components/credentials/useEmailVerification'
import { createPageHook } from '#/components/page'
import { setMailInput } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'

export const useMailRegister = createPageHook(() => {
  const { router, routerPages } = useRouteNavigation()
  const { user, signOut } = useAuth()
  const { sendCode } = useEmailVerification()

  const email = user?.email
  const leave = useEffectEvent(() => router.replace(routerPages.GlobalHome))
  useEffect(() => {
    if (email) leave()
  }, [email])

  return {
    state: {},
    actions: {
      async onSubmitMailRegister(email: string) {
        await sendCode(email)
        await setMailInput(email)
        if (router.isHere()) router.push(routerPages.MailAuth)
      },
      async onLogout() {
        await signOut()
        router.push(routerPages.Top)
      },
    },
  }
})
