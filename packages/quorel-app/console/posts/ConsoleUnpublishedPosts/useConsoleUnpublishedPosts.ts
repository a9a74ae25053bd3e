import { PostStatus } from '#/api/enumerations/posts'
import { createPageHook } from '#/components/page'
import { usePostList } from '../usePostList'

export const useConsoleUnpublishedPosts = createPageHook(() => usePostList([PostStatus.Scheduled]))
