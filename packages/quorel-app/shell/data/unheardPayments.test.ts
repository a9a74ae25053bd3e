import { afterEach, expect, test } from 'vitest'
import { chargeKey, setStoredItem, storedKeys } from '#/shell/device/preferences'
import { shownSession } from '#/shell/session/shownSession'
import { now } from './clock'
import { tellUnheardPayments } from './unheardPayments'

const key = `${chargeKey}fan ["pay",{}]`

afterEach(() => {
  shownSession.user = null
  localStorage.clear()
})

test.each([
  ['their session isn’t on screen yet', null, true],
  ['they are on the page', 'fan', true],
  ['somebody else is', 'other', false],
])("what is open of a user's payment: %s", async (_, uid, isKept) => {
  shownSession.user = uid === null ? null : ({ uid } as typeof shownSession.user)
  await setStoredItem(key, { key: 'k', sentAt: now(), history: '/wallet' })
  await tellUnheardPayments(await storedKeys(chargeKey))
  expect(await storedKeys(chargeKey)).toEqual(isKept ? [key] : [])
})
