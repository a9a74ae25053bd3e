import { useMutation } from '@apollo/client/react'
import { SendVerificationSmsDocument, VerifySmsCodeDocument } from '#/api/operations/account.generated'
import { UserDeliveryInfoDocument } from '#/api/operations/profile.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { useCharge } from '#/shell/data/useCharge'

/**
 * Proves by a text message that the saved phone number is the user's. Both steps fail with what the user may read.
 * The stored user follows the answer by itself.
 */
export function usePhoneVerification() {
  const { t } = useTranslator('mailAuth')
  const [send] = useMutation(SendVerificationSmsDocument)
  // A code serves once: after a lost answer, the same one would be called wrong.
  const { charge } = useCharge(VerifySmsCodeDocument, {
    keyed: false,
    async recover(_, ask) {
      const verified = (await ask(UserDeliveryInfoDocument)).user?.isPhoneNumberVerified
      return verified && { verifySMSCode: { verified } }
    },
  })

  return {
    async sendCode() {
      await send()
    },
    async checkCode(code: string) {
      const result = await charge({ code })
      if ('error' in result) throw result.error
      if (result.outcome === 'done' && !result.data.verifySMSCode?.verified)
        throw new Error(t('verifyFailed'))
    },
  }
}
