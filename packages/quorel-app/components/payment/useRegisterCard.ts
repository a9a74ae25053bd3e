import { useRef } from 'react'
import { CreatePaymentSourceDocument } from '#/api/operations/payments.generated'
import { PersonalInfoDocument } from '#/api/operations/profile.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { useCharge } from '#/shell/data/useCharge'
import { type CardInput, createCardToken } from '#/shell/services/cardTokens'
import { type CardEntry, isCard, toCardInput } from './cardEntry'

/** Registers a card. What was typed goes to the token service alone; our own service gets the token. */
export function useRegisterCard() {
  const { t } = useTranslator()
  const sent = useRef<CardInput>(undefined)
  const { charge } = useCharge(CreatePaymentSourceDocument, {
    keyed: false,
    recover: async (_, ask) =>
      !!sent.current && isCard((await ask(PersonalInfoDocument)).paymentSource, sent.current),
  })

  return async (entry: CardEntry) => {
    const card = toCardInput(entry)
    const token = await createCardToken(card).catch(({ cause }) => {
      throw serviceFailure(cause).unanswered ? cause : new Error(t('createTokenWithCardError'))
    })
    sent.current = card
    const result = await charge({ createPaymentSourceToken: token })
    if ('error' in result) throw result.error
  }
}
