import { gql } from '@apollo/client'
import { afterEach, expect, test, vi } from 'vitest'
import { clearSession, createGraphQLClient } from './client'

afterEach(() => vi.useRealTimers())

test('after the sign-out nothing of the user is in memory or on the device', async () => {
  vi.useFakeTimers()
  const client = await createGraphQLClient()
  const write = (displayName: string) =>
    client.writeQuery({
      query: gql`query { user { id displayName } }`,
      data: { user: { __typename: 'User', id: 'me', displayName } },
    })
  write('Mio')
  await vi.advanceTimersByTimeAsync(2000)
  expect(JSON.stringify({ ...localStorage })).toContain('Mio')

  write('Mio Aoki')
  await clearSession()
  await vi.advanceTimersByTimeAsync(2000)
  expect(client.extract()).toEqual({})
  expect(localStorage.length).toBe(0)
})
