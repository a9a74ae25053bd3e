import type { ErrorLike } from '@apollo/client'

export type Loaded<Data> =
  | { status: 'loading'; data?: undefined; error?: undefined }
  | { status: 'failed'; data?: undefined; error: ErrorLike }
  | { status: 'ready'; data: Data; error?: undefined }

/**
 * `const page = useLoaded(useQuery(ItemDocument, { variables }))`, then ask `page.status`:
 * a failure can't be mistaken for an empty answer.
 */
export function useLoaded<Data>(query: { data?: Data; error?: ErrorLike }): Loaded<NonNullable<Data>> {
  if (query.data) return { status: 'ready', data: query.data }
  return query.error ? { status: 'failed', error: query.error } : { status: 'loading' }
}
