import type { ViewProps } from '#/components/page'
import { PostCard } from '#/components/posts/PostCard'
import { PostCardSkeleton } from '#/components/posts/PostCardSkeleton'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { PostTypeFilter } from './PostTypeFilter'
import type { usePostList } from './usePostList'

type Props = ViewProps<() => ReturnType<typeof usePostList>> & { heading?: string; emptyMessage: string }

export function PostList({ state: { posts, type, ...card }, onFilter, onDeletePost, ...texts }: Props) {
  return (
    <ConsoleList
      {...texts}
      list={posts}
      filter={<PostTypeFilter type={type} onFilter={onFilter} />}
      skeleton={<PostCardSkeleton fullWidth />}
      skeletonCount={3}
    >
      {(post) => (
        <PostCard key={post.id} {...card} post={post} fullWidth isConsole onDeletePost={onDeletePost} />
      )}
    </ConsoleList>
  )
}
