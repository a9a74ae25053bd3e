import { useApolloClient } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { useMessage } from '#/i18n/messages'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { getRedirectAfterLogin, setRedirectAfterLogin } from '#/shell/device/preferences'
import { toAppPath } from '#/shell/navigation/toAppPath'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { readUserClaims } from '#/shell/session/identity'
import { useAuth } from '#/shell/session/useAuth'
import { isArtistOf } from '#/shell/session/user'
import { resolveSignUpRedirect } from '../resolveSignUpRedirect'
import { useAccountEvents } from '../useAccountEvents'
import { useSocialSignIn } from '../useSocialSignIn'
import { DeleteExpiredCartsDocument } from './Login.generated'

export const useLogin = createPageHook(() => {
  const client = useApolloClient()
  const { loginWithEmail } = useAuth()
  const { router, routerPages } = useRouteNavigation()
  const { showModal } = usePersonalInfoModal()
  const { showError } = useMessage()
  const report = useAccountEvents()

  // The guard of this page moves the user on, to the path that this gives, as soon as they are known.
  async function prepareLoginRedirect({ isByMail = false } = {}) {
    const { user, path } = await resolveSignUpRedirect(client)
    if (!path && user?.isMembershipPersonalInformationRequired) showModal?.()
    const wanted = path ?? toAppPath(router.query.redirectUri)
    if (wanted) return wanted
    // Through Apple and X artists come as fans.
    if (isByMail && isArtistOf(runtimeConfig.organizationId, await readUserClaims()))
      await setRedirectAfterLogin(routerPages.ConsoleDashboard)
    return toAppPath((await getRedirectAfterLogin()).value) ?? routerPages.GlobalHome
  }

  const dropExpiredCarts = () =>
    void client.mutate({ mutation: DeleteExpiredCartsDocument }).catch((error) => showError(error))

  const social = useSocialSignIn({
    before: prepareLoginRedirect,
    onSuccess: (provider) => {
      report('click_login', provider)
      dropExpiredCarts()
    },
    onFailure: (provider) => report('error_login', provider),
  })

  return {
    state: { loading: social.loading },
    actions: {
      onLoginWithEmail: async ({ email, password }: { email: string; password: string }) => {
        report('click_login', 'email')
        try {
          await loginWithEmail(email, password, () => prepareLoginRedirect({ isByMail: true }))
        } catch (error) {
          report('error_login', 'email', { error: serviceFailure(error).code })
          throw error
        }
        dropExpiredCarts()
      },
      onLoginWithApple: social.onApple,
      onLoginWithTwitter: social.onTwitter,
    },
  }
})
