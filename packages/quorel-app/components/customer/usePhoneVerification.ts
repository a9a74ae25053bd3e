import { useMutation } from '@apollo/client/react'
import { SendVerificationSmsDocument, VerifySmsCodeDocument } from '#/api/operations/account.generated'
import { useTranslator } from '#/i18n/useTranslator'

/**
 * Proves by a text message that the saved phone number is the user's. Both steps fail with what the user may read.
 * The stored user follows the answer by itself.
 */
export function usePhoneVerification() {
  const { t } = useTranslator('mailAuth')
  const [send] = useMutation(SendVerificationSmsDocument)
  const [verify] = useMutation(VerifySmsCodeDocument)

  return {
    async sendCode() {
      await send()
    },
    async checkCode(code: string) {
      const { data } = await verify({ variables: { code } })
      if (!data?.verifySMSCode?.verified) throw new Error(t('verifyFailed'))
    },
  }
}
