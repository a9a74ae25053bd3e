import { useApolloClient } from '@apollo/client/react'
import { useEmailVerification } from '#/components/credentials/useEmailVerification'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { type ArtistSignUpInput, setInputSignUpArtist } from '#/shell/device/preferences'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useCurrentUser } from '#/shell/session/session'
import { ValidateAccountDocument } from './SignUpArtist.generated'

export const useSignUpArtist = createPageHook(() => {
  const client = useApolloClient()
  const { router, routerPages } = useRouteNavigation()
  const { user } = useCurrentUser()
  const { sendCode } = useEmailVerification()
  const { showMessage } = useMessage()
  const { t } = useTranslator('signUpArtist')

  async function checkFree({ email, accountId }: ArtistSignUpInput) {
    const { data } = await client.query({
      query: ValidateAccountDocument,
      variables: { input: { email, accountId } },
      fetchPolicy: 'network-only',
    })
    const free = data?.validateAccount
    if (!free?.email) throw new Error(t('firebase:auth.errors.auth/email-already-in-use'))
    if (!free.accountId) throw new Error(t('firebase:auth.errors.auth/uid-already-exists'))
  }

  return {
    state: { user, code: router.query.code },
    actions: {
      async onSignUp(input: ArtistSignUpInput) {
        await checkFree(input)
        await sendCode(input.email)
        await setInputSignUpArtist(input)
        if (router.isHere()) router.push(routerPages.MailAuthArtist)
      },
      onSignUpSwitch: () => {
        showMessage(t('switchUnavailable'), 'info')
      },
    },
  }
})
