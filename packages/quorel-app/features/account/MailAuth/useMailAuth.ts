import { useMutation } from '@apollo/client/react'
import { SaveOauthTokenDocument } from '#/api/operations/account.generated'
import { useEmailVerification } from '#/components/credentials/useEmailVerification'
import { createPageHook } from '#/components/page'
import { messageRef } from '#/i18n/messages'
import { getCredential, getMailInput, removeCredential, removeMailInput } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAuth } from '#/shell/session/useAuth'

const readAddress = async () => (await getMailInput()).value ?? ''

export const useMailAuth = createPageHook(() => {
  const { router, routerPages } = useRouteNavigation()
  const { updateEmailSocial } = useAuth()
  const { sendCode, checkCode } = useEmailVerification()
  const [saveOauthToken] = useMutation(SaveOauthTokenDocument)

  async function sendWaitingTokens() {
    const { providerId, oauthToken, oauthTokenSecret } = await getCredential()
    if (!oauthToken) return
    await saveOauthToken({ variables: { inputs: { providerId, oauthToken, oauthTokenSecret } } })
  }

  return {
    state: {},
    actions: {
      async onSubmitMailAuth(code: string) {
        const email = await readAddress()
        await checkCode(email, code)
        // Should this fail, the address and the tokens wait for another try.
        await updateEmailSocial(email)
        await sendWaitingTokens().catch((error) => messageRef.current?.showError(error))
        await Promise.all([removeMailInput(), removeCredential()])
        if (router.isHere()) router.push(routerPages.GlobalHome)
      },
      onResendAuthMail: async () => sendCode(await readAddress()),
    },
  }
})
