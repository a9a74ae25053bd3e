import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { answered } from '#/shell/data/patience'
import { isInconclusive, NoAnswerError } from '#/shell/data/serviceFailure'
import { requirePageOf } from '#/shell/session/pageUser'

export type CardInput = { number: string; name: string; cvc: string; expMonth: string; expYear: string }

export const cardApiClient = {
  async post(path: string, body: URLSearchParams) {
    const address = import.meta.env.QUOREL_CARD_URL
    // Without one the card's number would go to our own host.
    if (!address) throw new Error('This build has no address for cards')
    requirePageOf()
    return fetch(address + path, {
      method: 'POST',
      headers: { Authorization: `Bearer ${runtimeConfig.stripeApiKey}` },
      body,
    })
  },
}

/** Its error has the `cause` where no answer came. */
export async function createCardToken({ number, name, cvc, expMonth, expYear }: CardInput): Promise<string> {
  const body = new URLSearchParams({
    'card[number]': number,
    'card[name]': name,
    'card[cvc]': cvc,
    'card[exp_month]': expMonth,
    'card[exp_year]': expYear,
  })
  const ask = async () => {
    const response = await cardApiClient.post('tokens', body)
    // Whoever reads of a wrong card would type it again and again.
    if (isInconclusive(response.status)) throw new NoAnswerError()
    return response.ok ? ((await response.json()) as { id?: string }) : null
  }
  let cause: unknown
  const answer = await answered(ask()).catch((error) => {
    cause = error
    return null
  })
  if (!answer?.id) throw new Error('createTokenWithCardError', { cause })
  return answer.id
}
