import { gql } from '@apollo/client'
import { expect, onTestFinished, test, vi } from 'vitest'
import { setArriving } from '#/shell/navigation/leaving'
import { createCache } from './cache'
import { buildClient } from './client'
import { buildGraphQLLink } from './link'

test('while a page appears, what it has stored is asked for after what it lacks', async () => {
  const sent: string[] = []
  const user = { __typename: 'User', id: 'me', displayName: 'Mio' }
  vi.stubGlobal('fetch', async (_address: string, { body }: { body: string }) => {
    sent.push(JSON.parse(body).operationName)
    return Response.json({ data: { user } })
  })
  setArriving(true)
  onTestFinished(() => {
    vi.unstubAllGlobals()
    setArriving(false)
  })
  const client = buildClient(buildGraphQLLink(), createCache())
  const stored = gql`query Stored { user { id } }`
  const missing = gql`query Missing { user { id displayName } }`
  client.writeQuery({ query: stored, data: { user } })

  const screens = [stored, missing].map((query) => client.watchQuery({ query }).subscribe(() => {}))
  await expect.poll(() => sent).toEqual(['Missing', 'Stored'])
  for (const screen of screens) screen.unsubscribe()
})
