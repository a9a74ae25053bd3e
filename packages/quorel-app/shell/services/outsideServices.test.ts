import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { createCardToken } from './cardTokens'
import { findSubscriptionProductId, type PurchaseService } from './purchases'
import { bootSupportChat, endSupportChat, showSupportChat } from './supportChat'

beforeEach(() => void vi.stubEnv('QUOREL_CARD_URL', 'https://cards.example/'))
afterEach(() => {
  vi.unstubAllGlobals()
  vi.unstubAllEnvs()
})

const card = { number: '4242', name: 'AOI', cvc: '012', expMonth: '03', expYear: '30' }

test('a card goes out as given and comes back as a token', async () => {
  const fetch = vi.fn(async (_address: string, _request: RequestInit) => Response.json({ id: 'token' }))
  vi.stubGlobal('fetch', fetch)
  expect(await createCardToken(card)).toBe('token')
  expect(decodeURIComponent(String(fetch.mock.calls[0]?.[1].body))).toBe(
    'card[number]=4242&card[name]=AOI&card[cvc]=012&card[exp_month]=03&card[exp_year]=30',
  )
})

test.each([
  ['refused', async () => Response.json({ id: 'token' }, { status: 402 })],
  ['without a token', async () => Response.json({})],
  ['not readable', async () => new Response('<html>')],
  ['lost', () => Promise.reject(new Error('Failed to fetch'))],
])('a card that is %s fails with the one known error', async (_, answer) => {
  vi.stubGlobal('fetch', answer)
  await expect(createCardToken(card)).rejects.toThrow('createTokenWithCardError')
})

test('while the service for cards is away nobody reads that their card is wrong', async () => {
  vi.stubGlobal('fetch', async () => new Response('<html>', { status: 503 }))
  const { cause } = await createCardToken(card).catch((error) => error)
  expect(serviceFailure(cause).unanswered).toBe(true)
})

test('without an address for cards nothing is sent', async () => {
  vi.stubEnv('QUOREL_CARD_URL', '')
  const fetch = vi.fn()
  vi.stubGlobal('fetch', fetch)
  await expect(createCardToken(card)).rejects.toThrow('createTokenWithCardError')
  expect(fetch).not.toHaveBeenCalled()
})

const shop = (identifiers: string[]) =>
  ({
    configure: async () => {},
    getOfferings: async () => ({
      all: {
        patrons: {
          availablePackages: identifiers.map((identifier) => ({
            identifier,
            product: {
              identifier: `ios-${identifier}`,
              subscriptionOptions: [{ productId: `id-${identifier}` }],
            },
          })),
        },
      },
    }),
  }) as unknown as PurchaseService

test('a membership product is found by any part of its package', async () => {
  const service = shop(['plan-ren', 'plan-aoi'])
  expect(await findSubscriptionProductId('aoi', 'key', 'fan', false, service)).toBe('id-plan-aoi')
  expect(await findSubscriptionProductId('', 'key', 'fan', true, service)).toBe('ios-plan-ren')
  await expect(findSubscriptionProductId('mio', 'key', 'fan', true, service)).rejects.toThrow(
    'productIdNotFound',
  )
})

const chatScripts = () => document.querySelectorAll('script[src*="/local/chat/"]')

function removeChat() {
  for (const script of chatScripts()) script.remove()
  delete window.Intercom
}

test('the support chat loads once, keeps what is asked of it until then, and ends with its user', () => {
  endSupportChat()
  bootSupportChat({ uid: 'fan', displayName: 'Aoi' })
  showSupportChat()
  showSupportChat()
  endSupportChat()
  expect(chatScripts()).toHaveLength(1)
  expect(window.Intercom?.q?.map((call) => (call as string[])[0])).toEqual([
    'boot',
    'update',
    'show',
    'show',
    'shutdown',
    'boot',
  ])
  removeChat()
})

test('a support chat that could not be loaded is loaded by the next tap', () => {
  showSupportChat()
  chatScripts()[0]?.dispatchEvent(new Event('error'))
  showSupportChat()
  expect(chatScripts()).toHaveLength(1)
  expect(window.Intercom?.q?.map((call) => (call as string[])[0])).toEqual(['boot', 'show'])
  removeChat()
})
