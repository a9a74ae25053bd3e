import { failure, words } from '../failures.ts'
import type { Context } from '../types.ts'
import { requireUser } from './shared.ts'

export const cardRefused = () =>
  failure('The card was refused.', { errorCode: 'STRIPE_CARD_ERROR', errors: [{ rawType: 'card_error' }] })

/** For what is paid later, such as an application: the card must be there, but isn't charged yet. */
export function requireCard(context: Context) {
  if (!requireUser(context).credit)
    throw failure('No card.', {
      errorCode: 'NO_PAYMENT_SOURCE',
      userMessage: words('カードを登録してください', 'Please register a card.'),
    })
}

/** Takes yen from the user's card. Call it before anything else is changed: it throws when the card can't pay. */
export function chargeCard(context: Context, yen: number | null | undefined) {
  if (!yen) return
  requireCard(context)
  if (requireUser(context).isCardDeclined) throw cardRefused()
}
