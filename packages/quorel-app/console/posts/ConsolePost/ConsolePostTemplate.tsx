import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import { PostCard, type PostCardProps } from '#/components/posts/PostCard'
import { PostCardSkeleton } from '#/components/posts/PostCardSkeleton'
import { ConsoleList, type ConsoleListProps } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { PostCreateButton } from '#/console/shared/TypeSelectModal'
import { useTranslator } from '#/i18n/useTranslator'
import { PostTypeFilter, type PostTypeFilterProps } from '../PostTypeFilter'

export interface ConsolePostTemplateProps
  extends Pick<PostTypeFilterProps, 'onFilter'>,
    Pick<PostCardProps, 'onDeletePost'> {
  state: Pick<PostTypeFilterProps, 'type'> &
    Pick<PostCardProps, 'userId' | 'loadingDeletePost'> & { posts: ConsoleListProps<PostBoxFragment>['list'] }
}

export function ConsolePostTemplate({ state, onFilter, onDeletePost }: ConsolePostTemplateProps) {
  const { t } = useTranslator('consolePosts')
  const { posts, type, ...card } = state
  return (
    <ConsolePage menu margin>
      <ConsoleList
        list={posts}
        heading={t('postManagement')}
        filter={<PostTypeFilter type={type} onFilter={onFilter} />}
        skeleton={<PostCardSkeleton fullWidth />}
        skeletonCount={3}
        emptyMessage={t('emptyPost')}
      >
        {(post) => (
          <PostCard key={post.id} {...card} post={post} fullWidth isConsole onDeletePost={onDeletePost} />
        )}
      </ConsoleList>
      <PostCreateButton />
    </ConsolePage>
  )
}
