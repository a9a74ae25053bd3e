import { useApolloClient } from '@apollo/client/react'
import { SendVerificationEmailDocument, VerifyCodeDocument } from '#/api/operations/account.generated'
import { useTranslator } from '#/i18n/useTranslator'

/** Proves by a mailed code that an address is the visitor's. Both fail with what the visitor may read. */
export function useEmailVerification() {
  const client = useApolloClient()
  const { t } = useTranslator('mailAuth')
  return {
    async sendCode(email: string) {
      await client.mutate({ mutation: SendVerificationEmailDocument, variables: { email } })
    },
    async checkCode(email: string, code: string) {
      const { data } = await client.mutate({ mutation: VerifyCodeDocument, variables: { email, code } })
      if (!data?.verifyCode?.verified) throw new Error(t('verifyFailed'))
    },
  }
}
