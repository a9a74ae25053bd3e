import { gql } from '@apollo/client'
import { expect, onTestFinished, test, vi } from 'vitest'
import { setArriving } from '#/shell/navigation/arriving'
import { createCache } from './cache'
import { buildClient } from './client'
import type { EarlyQuery } from './earlyQuery'
import { buildGraphQLLink, dropLateAnswers } from './link'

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

const early = { operationName: 'Early', variables: '{"id":"a"}', token: 'mine' }

test.each<[string, Partial<EarlyQuery>, string[]]>([
  ['is used once', {}, ['early', 'asked']],
  ['to other variables is none', { variables: '{"id":"b"}' }, ['asked', 'asked']],
  ['for another viewer is none', { token: null }, ['asked', 'asked']],
  ['that failed is as if never sent', { answer: Promise.resolve(undefined) }, ['asked', 'asked']],
])('an early answer %s', async (_case, given, expected) => {
  const answer = (name: string) => ({ data: { item: { __typename: 'Item', id: 'a', name } } })
  vi.stubGlobal('fetch', async () => Response.json(answer('asked')))
  onTestFinished(() => void vi.unstubAllGlobals())
  const query = gql`query Early($id: ID) { item(id: $id) { id name } }`
  const client = buildClient(buildGraphQLLink(), createCache())
  const ask = async () => {
    const { data } = await client.query<ReturnType<typeof answer>['data']>({
      query,
      variables: { id: 'a' },
      fetchPolicy: 'no-cache',
      context: { token: 'mine' },
    })
    return data?.item.name
  }
  const setEarly = () => {
    window.earlyQuery = { ...early, answer: Promise.resolve(answer('early')), ...given }
  }
  setEarly()
  expect([await ask(), await ask()]).toEqual(expected)

  setEarly()
  dropLateAnswers()
  expect(await ask()).toBe('asked')
})

test('a mutation names the language in which its refusal is read', async () => {
  const named: unknown[] = []
  vi.stubGlobal('fetch', async (_address: string, { headers }: { headers: Record<string, string> }) => {
    named.push(headers['accept-language'])
    return Response.json({ data: { follow: { __typename: 'Artist', id: 'a' } } })
  })
  onTestFinished(() => void vi.unstubAllGlobals())
  const client = buildClient(buildGraphQLLink(), createCache())
  await client.mutate({ mutation: gql`mutation Follow { follow { id } }` })
  expect(named).toEqual(['ja'])
})

test.each([{ data: null }, {}, []])('%j is no answer', async (answer) => {
  vi.stubGlobal('fetch', async () => Response.json(answer))
  onTestFinished(() => void vi.unstubAllGlobals())
  const client = buildClient(buildGraphQLLink(), createCache())
  await expect(client.mutate({ mutation: gql`mutation Follow { follow { id } }` })).rejects.toThrow()
  await expect(client.query({ query: gql`query Stored { user { id } }` })).rejects.toThrow()
})
