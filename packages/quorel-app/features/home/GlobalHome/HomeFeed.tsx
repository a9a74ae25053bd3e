import Stack from '@mui/material/Stack'
import { Fade } from 'quorel-ui'
import { SectionBox } from '#/components/layout/boxes'
import { LowerParts } from '#/components/layout/LowerParts'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import type { ViewProps } from '#/components/page'
import { PostCard } from '#/components/posts/PostCard'
import { PostCardSkeleton } from '#/components/posts/PostCardSkeleton'
import { SectionTitle } from '#/components/sections/SectionTitle'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { CommentFeedCard } from './CommentFeedCard'
import type { useGlobalHome } from './useGlobalHome'

type View = ViewProps<typeof useGlobalHome>
type Props = Omit<View, 'state'> & Pick<View['state'], 'loading' | 'feeds' | 'user'>

/** What the artists that the fan follows have written lately. */
export function HomeFeed({ loading, feeds, user, onLikePost, onLikeComment }: Props) {
  const { t } = useTranslator('globalHome')
  const entries = itemsOf(feeds)
  return (
    <SectionBox sx={{ px: 5 }}>
      <SectionTitle>{t('feedLabel')}</SectionTitle>
      <Stack spacing={4}>
        {loading && [0, 1, 2].map((place) => <PostCardSkeleton key={place} fullWidth />)}
        <LowerParts>
          {entries.map(({ id, data }) => {
            if (!data) return null
            return (
              <Fade key={id}>
                {'resourceType' in data ? (
                  <PostCard
                    fullWidth
                    post={data}
                    isMembershipPersonalInformationRequired={user?.isMembershipPersonalInformationRequired}
                    onLike={() => onLikePost(data.id, data.isLike, data.likeCount)}
                  />
                ) : (
                  <CommentFeedCard
                    fullWidth
                    comment={data}
                    likeComment={() => onLikeComment(data.id, data.isLike, data.likeCount)}
                  />
                )}
              </Fade>
            )
          })}
        </LowerParts>
        {!loading && !entries.length && <EmptyMessage>{t('feedEmptyMessage')}</EmptyMessage>}
      </Stack>
    </SectionBox>
  )
}
