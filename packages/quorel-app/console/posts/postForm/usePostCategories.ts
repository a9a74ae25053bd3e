import { useQuery } from '@apollo/client/react'
import { useFailure } from '#/shell/data/useLoaded'
import { ArtistCategoryDocument } from './postCategories.generated'

type Category = { id: string; name?: string | null }

/** The choices of a form. Until they are known, the category that the post has is the only one. */
export function usePostCategories(own?: Category | null) {
  const query = useQuery(ArtistCategoryDocument)
  const known = own ? [own] : []
  const list: readonly Category[] = query.data ? (query.data.artist?.postCategory?.categories ?? []) : known
  return { list, isFresh: !!query.data && !query.loading && !query.error, error: useFailure(query) }
}

export type PostCategories = ReturnType<typeof usePostCategories>
