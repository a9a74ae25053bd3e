import Box from '@mui/material/Box'
import { ScrollTag } from 'quorel-ui'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { PostCard } from '#/components/posts/PostCard'
import { PostCardSkeleton } from '#/components/posts/PostCardSkeleton'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { postFilters, type useArtistPosts } from './useArtistPosts'

const isTab = runtimeConfig.artistTabs.includes('posts')

export function ArtistPostsTemplate({ state, onFilter, onLikePost }: ViewProps<typeof useArtistPosts>) {
  const { t } = useTranslator('artistPosts')
  const { user } = state.tab.viewer
  return (
    <ArtistTabPage {...state.tab} margin back title={t('title')} hiddenNavigation={!isTab}>
      <Box sx={{ mb: 2 }}>
        <ScrollTag
          tags={postFilters.map((value) => ({ value, label: t(value) }))}
          value={state.filter}
          onClick={onFilter}
        />
      </Box>
      <InfiniteList
        key={state.filter}
        nodes={state.posts.map((post) => (
          <PostCard
            key={post.id}
            post={post}
            fullWidth
            sx={{ height: 356 }}
            isMembershipPersonalInformationRequired={user?.isMembershipPersonalInformationRequired}
            onLike={() => onLikePost(post.id, post.isLike, post.likeCount)}
          />
        ))}
        loadingComponent={
          <Repeated times={3}>
            <PostCardSkeleton fullWidth />
          </Repeated>
        }
        emptyMessage={t('postNotExist')}
        {...state.paging}
      />
    </ArtistTabPage>
  )
}
