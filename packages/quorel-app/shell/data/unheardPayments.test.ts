import { afterEach, expect, test, vi } from 'vitest'
import { clearUserRecords, paymentKey, storedKeys } from '#/shell/device/preferences'
import { shownSession } from '#/shell/session/shownSession'
import { clearSession } from './client'
import { now } from './clock'
import { keepPayment, readPayment } from './keptPayments'
import { tellUnheardPayments } from './unheardPayments'

const name = '["pay",{"fullName":"佐藤花"}]'
const signIn = (uid: string | null) => {
  shownSession.user = uid === null ? null : ({ uid } as typeof shownSession.user)
}
const begin = async () => tellUnheardPayments(await storedKeys(paymentKey))

afterEach(() => {
  vi.useRealTimers()
  signIn(null)
  localStorage.clear()
})

test.each([
  ['their session isn’t on screen yet', null],
  ['they are on the page', 'fan'],
  ['somebody else is', 'other'],
])("what is open of a user's payment outlasts a sign-out and a start: %s", async (_, next) => {
  signIn('fan')
  const kept = { key: 'k', sentAt: now(), history: '/wallet' }
  await keepPayment(name, kept)
  await clearSession()
  expect(JSON.stringify({ ...localStorage })).not.toMatch(/fan|pay"|佐藤|wallet/)

  signIn(next)
  await begin()
  if (next === 'other') expect(await readPayment(name)).toEqual({})
  signIn('fan')
  expect(await readPayment(name)).toEqual(kept)
})

test('where nothing can be sealed, it lasts until the sign-out', async () => {
  vi.spyOn(crypto, 'subtle', 'get').mockReturnValue(undefined as never)
  signIn('fan')
  const kept = { key: 'k', sentAt: now() }
  await keepPayment(name, kept)
  await clearUserRecords()
  signIn(null)
  await begin()
  signIn('fan')
  expect(await readPayment(name)).toEqual(kept)
  await clearSession()
  expect(await storedKeys(paymentKey)).toEqual([])
  vi.restoreAllMocks()
})

test('it ends after a day, whoever uses the device then', async () => {
  signIn('fan')
  await keepPayment(name, { sentAt: now() })
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 25 * 3_600_000 })
  signIn(null)
  await begin()
  expect(await storedKeys(paymentKey)).toEqual([])
})
