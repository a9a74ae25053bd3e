import { runtimeConfig } from '#/shell/config/runtimeConfig'

export type CardInput = { number: string; name: string; cvc: string; expMonth: string; expYear: string }

export const cardApiClient = {
  async post(path: string, body: URLSearchParams) {
    const address = import.meta.env.QUOREL_CARD_URL
    // Without one the card's number would go to our own host.
    if (!address) throw new Error('This build has no address for cards')
    return fetch(address + path, {
      method: 'POST',
      headers: { Authorization: `Bearer ${runtimeConfig.stripeApiKey}` },
      body,
    })
  },
}

export async function createCardToken({ number, name, cvc, expMonth, expYear }: CardInput): Promise<string> {
  const body = new URLSearchParams({
    'card[number]': number,
    'card[name]': name,
    'card[cvc]': cvc,
    'card[exp_month]': expMonth,
    'card[exp_year]': expYear,
  })
  const answer = await cardApiClient
    .post('tokens', body)
    .then((response) => (response.ok ? (response.json() as Promise<{ id?: string }>) : null))
    .catch(() => null)
  if (!answer?.id) throw new Error('createTokenWithCardError')
  return answer.id
}
