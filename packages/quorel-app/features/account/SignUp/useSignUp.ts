import { useApolloClient } from '@apollo/client/react'
import { useRef, useState } from 'react'
import { createPageHook } from '#/components/page'
import type { SignupAsUserInput } from '#/schema/types.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { getRedirectAfterLogin, setRedirectAfterLogin } from '#/shell/device/preferences'
import { toAppPath } from '#/shell/navigation/toAppPath'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { resolveSignUpRedirect } from '../resolveSignUpRedirect'
import { useAccountCreation } from '../useAccountCreation'
import { useAccountEvents } from '../useAccountEvents'
import { useSocialSignIn } from '../useSocialSignIn'
import { SignupAsUserDocument } from './SignUp.generated'

export const useSignUp = createPageHook(() => {
  const client = useApolloClient()
  const { router, routerPages } = useRouteNavigation()
  const { sendCode, createAccount } = useAccountCreation()
  const report = useAccountEvents()
  // There again when a phone has dropped the tab while its user read the mail.
  const [account, setAccount] = useVisitState<Omit<SignupAsUserInput, 'password'> | null>('codeSent', null)
  // Never leaves the memory of this screen: then it is asked for with the code.
  const [password, setPassword] = useState('')
  const nextPath = useRef<string>(routerPages.GlobalHome)

  // The tutorial goes on to the stored path when it ends.
  async function prepareNextPath() {
    const { path } = await resolveSignUpRedirect(client)
    const wanted = path ?? toAppPath(router.query.redirectUri)
    if (wanted) await setRedirectAfterLogin(wanted)
    const stored = toAppPath((await getRedirectAfterLogin()).value)
    nextPath.current = runtimeConfig.modules.tutorial
      ? routerPages.Tutorial
      : (stored ?? routerPages.GlobalHome)
    return nextPath.current
  }

  const openNextPath = () => router.replace(nextPath.current)

  const social = useSocialSignIn({
    onStart: (provider) => report('click_register', provider),
    before: prepareNextPath,
    onSuccess: (provider) => {
      report('register', provider)
      openNextPath()
    },
    onFailure: (provider) => report('error_register', provider),
  })

  return {
    state: { isCodeSent: !!account, lacksPassword: !password, loading: social.loading },
    actions: {
      signUp: async ({ displayName, email, password }: SignupAsUserInput) => {
        report('click_register', 'email')
        try {
          await sendCode(email)
        } catch (error) {
          report('error_register', 'email', { error: (error as Error).message })
          throw error
        }
        setPassword(password)
        setAccount({ displayName, email })
      },
      resendVerifyMail: async () => account && sendCode(account.email),
      verifyAccount: async (code: string, typedPassword = password) => {
        if (!account) return
        const inputs = { ...account, password: typedPassword }
        async function create() {
          await client.mutate({ mutation: SignupAsUserDocument, variables: { inputs } })
          report('register', 'email')
        }
        await createAccount({ ...inputs, code, create, before: prepareNextPath })
        openNextPath()
      },
      signUpWithApple: social.onApple,
      signUpWithTwitter: social.onTwitter,
    },
  }
})
