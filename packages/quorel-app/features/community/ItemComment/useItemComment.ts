import { useComments } from '#/components/comments/useComments'
import { usePromptForVisitor } from '#/components/login/usePromptForVisitor'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ItemCommentDocument } from './ItemComment.generated'

export const useItemComment = createPageHook(() => {
  const { itemId = '' } = useRouteNavigation().router.query
  usePromptForVisitor()
  const list = usePagedList({
    query: ItemCommentDocument,
    variables: { itemId },
    list: (data) => data.item?.comments,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  const item = useLoaded(list, (data) => data.item)
  const artistId = item.data?.issuedArtist?.id ?? ''
  const { listProps, formProps } = useComments({ type: 'items', id: itemId, artistId, refetch: list.retry })

  return {
    state: {
      item,
      artistId,
      comments: list.items,
      paging: list.paging,
      user: list.data?.user,
    },
    actions: { listProps, formProps },
  }
})
