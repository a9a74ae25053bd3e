import { useQuery } from '@apollo/client/react'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import { useFailure } from '#/shell/data/useLoaded'
import { ArtistCategoryDocument } from './postCategories.generated'

/** The choices of a form. Until they are known, the category that the post has is the only one. */
export function usePostCategories(own?: PostBoxFragment['category']) {
  const query = useQuery(ArtistCategoryDocument)
  const known = own ? [own] : []
  const list = query.data ? (query.data.artist?.postCategory?.categories ?? []) : known
  return { list, isFresh: !!query.data && !query.loading && !query.error, error: useFailure(query) }
}

export type PostCategories = ReturnType<typeof usePostCategories>
