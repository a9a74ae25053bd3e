import { gql } from '@apollo/client'
import { afterEach, expect, test, vi } from 'vitest'
import { i18n } from '#/i18n/translations'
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

test('texts of the cache follow the time and the language', async () => {
  vi.useFakeTimers()
  await i18n.changeLanguage('ja')
  const client = await createGraphQLClient()
  const query = gql`query { post(id: "p") { id createdAt formattedCreatedAt @client } }`
  const post = { __typename: 'Post', id: 'p', createdAt: Date.now() - 30 * 60_000 }
  client.writeQuery({ query, data: { post } })
  const text = () =>
    client.readQuery<{ post: { formattedCreatedAt: string } }>({ query })?.post.formattedCreatedAt
  expect(text()).toBe('30分前')
  await vi.advanceTimersByTimeAsync(5 * 60_000)
  expect(text()).toBe('35分前')
  await i18n.changeLanguage('en')
  expect(text()).toBe('35 minutes ago')
  await i18n.changeLanguage('ja')
  await clearSession()
})
