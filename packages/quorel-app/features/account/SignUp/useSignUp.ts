import { useApolloClient } from '@apollo/client/react'
import { useRef, useState } from 'react'
import { createPageHook } from '#/components/page'
import type { SignupAsUserInput } from '#/schema/types.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { getRedirectAfterLogin, setRedirectAfterLogin } from '#/shell/device/preferences'
import { toAppPath } from '#/shell/navigation/toAppPath'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { resolveSignUpRedirect } from '../resolveSignUpRedirect'
import { useAccountCreation } from '../useAccountCreation'
import { useAccountEvents } from '../useAccountEvents'
import { useSocialSignIn } from '../useSocialSignIn'
import { SignupAsUserDocument } from './SignUp.generated'

const emptySignUpInput: SignupAsUserInput = { displayName: '', email: '', password: '' }

export const useSignUp = createPageHook(() => {
  const client = useApolloClient()
  const { router, routerPages } = useRouteNavigation()
  const { sendCode, createAccount } = useAccountCreation()
  const report = useAccountEvents()
  const [step, setStep] = useState<'form' | 'code'>('form')
  // Never leaves the memory of this screen, as it holds the password.
  const account = useRef(emptySignUpInput)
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

  async function create() {
    await client.mutate({ mutation: SignupAsUserDocument, variables: { inputs: account.current } })
    report('register', 'email')
  }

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
    state: { step, loading: social.loading },
    actions: {
      signUp: async (input: SignupAsUserInput) => {
        report('click_register', 'email')
        try {
          await sendCode(input.email)
        } catch (error) {
          report('error_register', 'email', { error: (error as Error).message })
          throw error
        }
        account.current = input
        setStep('code')
      },
      resendVerifyMail: () => sendCode(account.current.email),
      verifyAccount: async (code: string) => {
        const { email, password } = account.current
        await createAccount({ email, password, code, create, before: prepareNextPath })
        openNextPath()
      },
      signUpWithApple: social.onApple,
      signUpWithTwitter: social.onTwitter,
    },
  }
})
