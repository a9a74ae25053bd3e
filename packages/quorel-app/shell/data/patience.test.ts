import { ApolloLink, gql } from '@apollo/client'
import { map, timer } from 'rxjs'
import { expect, onTestFinished, test, vi } from 'vitest'
import { createCache } from './cache'
import { buildClient } from './client'
import { limitWaits } from './patience'

test('what takes the service 40 s is given up once, and had with the next try', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const data = { user: { __typename: 'User', id: 'me' } }
  const service = new ApolloLink(() => timer(40_000).pipe(map(() => ({ data }))))
  const client = buildClient(limitWaits.concat(service), createCache())
  const ask = async () => {
    const asked = client.query({ query: gql`query Slow { user { id } }` }).then(
      () => 'answered',
      () => 'given up',
    )
    await vi.advanceTimersByTimeAsync(40_000)
    return asked
  }
  expect([await ask(), await ask()]).toEqual(['given up', 'answered'])
})
