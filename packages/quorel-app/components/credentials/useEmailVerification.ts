import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { SendVerificationEmailDocument, VerifyCodeDocument } from '#/api/operations/account.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { isRefusal } from '#/shell/data/serviceFailure'

/** Proves by a mailed code that an address is the visitor's. Both fail with what the visitor may read. */
export function useEmailVerification() {
  const client = useApolloClient()
  const { t } = useTranslator('mailAuth')
  const proven = useRef<{ email: string; code: string }>(null)
  return {
    async sendCode(email: string) {
      await client.mutate({ mutation: SendVerificationEmailDocument, variables: { email } })
    },
    async checkCode(email: string, code: string) {
      // The service takes a code once; it still holds when a later step has to be tried again.
      if (proven.current?.email === email && proven.current.code === code) return
      const ask = async () => {
        const { data } = await client.mutate({ mutation: VerifyCodeDocument, variables: { email, code } })
        return data?.verifyCode?.verified
      }
      // Nothing else tells whether a code was taken whose answer was lost.
      const verified = await ask().catch((error) => {
        if (isRefusal(error)) throw error
        return ask()
      })
      if (!verified) throw new Error(t('verifyFailed'))
      proven.current = { email, code }
    },
  }
}
