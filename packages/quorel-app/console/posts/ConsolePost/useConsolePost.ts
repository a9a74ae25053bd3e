import { PostStatus } from '#/api/enumerations/posts'
import { createPageHook } from '#/components/page'
import { usePostList } from '../usePostList'

export const useConsolePost = createPageHook(() => usePostList([PostStatus.Scheduled, PostStatus.Published]))
