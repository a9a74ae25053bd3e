import { afterEach, expect, test, vi } from 'vitest'
import { learnServiceTime, now } from '#/shell/data/clock'
import { learnFromTokens, tokenAtHand } from './tokenTime'

const hour = 3_600_000
const truth = Date.UTC(2026, 3, 5, 3)

afterEach(() => {
  vi.useRealTimers()
  learnServiceTime(Date.now(), Date.now())
})

function tokensOf(issuedAt: number, isWrongBy: number) {
  const claims = { isWrongBy, iat: issuedAt / 1000, exp: (issuedAt + hour) / 1000 }
  return {
    accessToken: `.${btoa(JSON.stringify(claims))}.`,
    expirationTime: issuedAt + isWrongBy + 300 + hour,
  }
}

test.each([
  ['an hour slow', -hour],
  ['a day fast', 24 * hour],
])('with a clock that is %s, a stored token tells the time, and an answer knows better', (_, isWrongBy) => {
  vi.useFakeTimers({ now: truth + isWrongBy, toFake: ['Date'] })
  const stored = tokensOf(truth - hour / 2, isWrongBy)
  learnFromTokens(stored)
  expect(Math.abs(now() - truth)).toBeLessThan(2000)

  // The clock was put right since.
  vi.setSystemTime(truth)
  learnServiceTime(truth, truth)
  learnFromTokens(stored)
  expect(now()).toBe(truth)
})

test('a clock that was put back doesn’t make a token last longer, nor tell the time', () => {
  vi.useFakeTimers({ now: truth, toFake: ['Date'] })
  const stored = tokensOf(truth - 2 * hour, 24 * hour)
  learnFromTokens(stored)
  expect(now()).toBe(truth)
  expect(tokenAtHand({ uid: 'fan', stsTokenManager: stored })).toBeUndefined()
  const fresh = tokensOf(truth - 300, 0)
  expect(tokenAtHand({ uid: 'fan', stsTokenManager: fresh })).toBe(fresh.accessToken)
})
