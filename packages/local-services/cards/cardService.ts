import { randomBytes } from 'node:crypto'
import { type LocalService, readBody, sendJson } from '../service.ts'

type Card = {
  brand: string
  last4: string
  name: string
  expMonth: number
  expYear: number
  /** It can be registered, but no charge goes through. */
  isDeclined: boolean
}

const cards = new Map<string, Card>()

const brands: [RegExp, string][] = [
  [/^4/, 'Visa'],
  [/^5/, 'MasterCard'],
  [/^35/, 'JCB'],
  [/^3[47]/, 'American Express'],
]
const refusedNumber = '4000000000000002'
const declinedNumber = '4000000000000341'

/** The card behind a token; the number itself is never kept. */
export const findCard = (token: string) => cards.get(token)

export const cardService = (): LocalService => ({
  async handle(request, response) {
    const body = new URLSearchParams((await readBody(request)).toString())
    const field = (name: string) => body.get(`card[${name}]`) ?? ''
    const number = field('number').replace(/\D/g, '')
    if (number.length < 14 || number === refusedNumber)
      return sendJson(response, { error: { type: 'card_error', code: 'card_declined' } }, 402)

    const id = `tok_${randomBytes(12).toString('hex')}`
    cards.set(id, {
      brand: brands.find(([pattern]) => pattern.test(number))?.[1] ?? 'Unknown',
      last4: number.slice(-4),
      name: field('name'),
      expMonth: Number(field('exp_month')),
      expYear: 2000 + (Number(field('exp_year')) % 100),
      isDeclined: number === declinedNumber,
    })
    sendJson(response, { id })
  },
})
