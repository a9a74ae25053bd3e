import { useMutation } from '@apollo/client/react'
import { useRef } from 'react'
import { SignupAsArtistDocument } from '#/api/operations/account.generated'
import { createPageHook } from '#/components/page'
import { getInputSignUpArtist, setInputSignUpArtist } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'
import { useEmailVerification } from '../useEmailVerification'

const withoutEmpty = (values: Record<string, string>) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value))

export const useMailAuthArtist = createPageHook(() => {
  const { routerPages } = useRouteNavigation()
  const { loginWithEmail } = useAuth()
  const { sendCode, checkCode } = useEmailVerification()
  const [signupAsArtist] = useMutation(SignupAsArtistDocument)
  // A code and an address are good once: when only the sign-in fails, the next try starts there.
  const created = useRef(false)

  return {
    state: {},
    actions: {
      async onSubmit(code: string) {
        const signUp = await getInputSignUpArtist()
        if (!created.current) {
          await checkCode(signUp.email, code)
          await signupAsArtist({ variables: { inputs: withoutEmpty(signUp) } })
          created.current = true
        }
        await loginWithEmail(signUp.email, signUp.password, async () => {
          await setInputSignUpArtist({ ...signUp, password: '' })
          return routerPages.ProfileInputArtist
        })
      },
      onResendAuthMail: async () => sendCode((await getInputSignUpArtist()).email),
    },
  }
})
