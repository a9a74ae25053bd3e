import { useMutation } from '@apollo/client/react'
import { useEffect, useEffectEvent } from 'react'
import { SignupAsArtistDocument } from '#/api/operations/account.generated'
import { createPageHook } from '#/components/page'
import { getInputSignUpArtist, setInputSignUpArtist } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAccountCreation } from '../useAccountCreation'

const withoutEmpty = (values: Record<string, string>) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value))

export const useMailAuthArtist = createPageHook(() => {
  const { router, routerPages } = useRouteNavigation()
  const { sendCode, createAccount } = useAccountCreation()
  const [signupAsArtist] = useMutation(SignupAsArtistDocument)

  // A browser keeps the password as long as the tab. Without it nobody could enter the new account.
  const returnToForm = useEffectEvent(async () => {
    if (!(await getInputSignUpArtist()).password) router.replace(routerPages.SignUpArtist)
  })
  useEffect(() => void returnToForm(), [])

  return {
    state: {},
    actions: {
      async onSubmit(code: string) {
        const signUp = await getInputSignUpArtist()
        await createAccount({
          email: signUp.email,
          password: signUp.password,
          code,
          create: () => signupAsArtist({ variables: { inputs: withoutEmpty(signUp) } }),
          before: async () => routerPages.ProfileInputArtist,
        })
        await setInputSignUpArtist({ ...signUp, password: '' })
      },
      onResendAuthMail: async () => sendCode((await getInputSignUpArtist()).email),
    },
  }
})
