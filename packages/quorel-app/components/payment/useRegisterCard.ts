import { useMutation } from '@apollo/client/react'
import { CreatePaymentSourceDocument } from '#/api/operations/payments.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { createCardToken } from '#/shell/services/cardTokens'
import { type CardEntry, toCardInput } from './cardEntry'

/** Registers a card. What was typed goes to the token service alone; our own service gets the token. */
export function useRegisterCard() {
  const { t } = useTranslator()
  const [createPaymentSource] = useMutation(CreatePaymentSourceDocument)

  return async (entry: CardEntry) => {
    const token = await createCardToken(toCardInput(entry)).catch(() => {
      throw new Error(t('createTokenWithCardError'))
    })
    await createPaymentSource({ variables: { createPaymentSourceToken: token } })
  }
}
