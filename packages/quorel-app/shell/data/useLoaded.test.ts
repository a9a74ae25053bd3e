import { CombinedGraphQLErrors } from '@apollo/client/errors'
import { renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { useLoaded } from './useLoaded'

type Query = Parameters<typeof useLoaded<{ item: string | null }>>[0]

const error = new TypeError('Failed to fetch')
const notFound = new CombinedGraphQLErrors({ errors: [{ message: 'No', extensions: { code: 'NOT_FOUND' } }] })

test.each<[string, string, Query[]]>([
  ['loading', 'before the answer', [{ loading: true }]],
  ['ready', 'with what is stored, whatever has failed', [{ data: { item: 'card' }, error }]],
  ['missing', 'when the answer lacks it', [{ data: { item: null } }]],
  ['missing', 'when the service knows none', [{ error: notFound }]],
  ['failed', 'while it is asked for again', [{ error }, { loading: true }]],
  ['ready', 'with the answer after a failure', [{ error }, { loading: true }, { data: { item: 'card' } }]],
  ['loading', 'after another has failed', [{ error }, { loading: true, variables: { id: 'next' } }]],
])('an item is %s %s', (status, _, steps) => {
  const view = renderHook((query: Query) => useLoaded(query, (data) => data.item), { initialProps: {} })
  for (const step of steps) view.rerender(step)
  expect(view.result.current.status).toBe(status)
  view.unmount()
})
