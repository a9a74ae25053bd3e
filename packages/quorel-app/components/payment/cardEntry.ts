import type { PaymentDetailFragment } from '#/api/fragments/users.generated'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { CardInput } from '#/shell/services/cardTokens'

export const paymentCreateDefaultValues = {
  cardNumber: '',
  cardHolder: '',
  securityCode: '',
  expirationDate: '',
}

export type CardEntry = typeof paymentCreateDefaultValues

export const paymentCreateSchema: SchemaBuilder = (joi) => {
  const text = (name: keyof CardEntry) => joi.string().label(translateLabel(`paymentCreate.${name}`))
  return {
    cardNumber: text('cardNumber'),
    cardHolder: text('cardHolder'),
    securityCode: text('securityCode'),
    expirationDate: text('expirationDate').pattern(/^(0[1-9]|1[0-2])\/?([0-9]{2})$/),
  }
}

const withoutBlanks = (text: string) => text.replace(/\s/g, '')

export const toCardInput = (entry: CardEntry): CardInput => ({
  number: withoutBlanks(entry.cardNumber),
  name: entry.cardHolder,
  cvc: withoutBlanks(entry.securityCode),
  expMonth: entry.expirationDate.slice(0, 2),
  expYear: entry.expirationDate.slice(-2),
})

type Registered = Pick<PaymentDetailFragment, 'last4' | 'expMonth' | 'expYear'> | null

/** A renewed card keeps its number: only the expiry tells it from the one before. */
export const isCard = (registered: Registered | undefined, { number, expMonth, expYear }: CardInput) =>
  registered?.last4 === number.slice(-4) &&
  registered.expMonth === Number(expMonth) &&
  (registered.expYear ?? 0) % 100 === Number(expYear)
