import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton, SkeletonText } from 'quorel-ui'
import type { ThreadBoxFragment } from '#/api/fragments/community.generated'
import { AuthorLink } from '#/components/comments/AuthorLink'
import { useLoginGate } from '#/components/login/loginGate'
import { AuthoredTextSkeleton } from '#/components/posts/AuthoredTextSkeleton'
import { AuthorMenu } from '#/components/posts/AuthorMenu'
import { Count } from '#/components/posts/Count'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ThreadArticle, threadPictureHeight } from '../ThreadArticle'

interface ThreadDetailHeaderProps {
  thread: ThreadBoxFragment
  userId?: string
  /** The picture keeps clear of the sides. */
  inset?: boolean
  onLikeOrUnlike: () => unknown
  onReportUser: () => Promise<unknown>
  onBlockUser: () => Promise<unknown>
  onDeleteThread: () => Promise<unknown>
  onReply?: () => void
}

export function ThreadDetailHeader({ thread, userId, inset, onReply, ...actions }: ThreadDetailHeaderProps) {
  const { t } = useTranslator('threadDetail')
  const { handleLoginModal } = useLoginGate()
  const author = thread.createdByUser
  const isOwn = author?.id === userId
  const editPage = generatePath(routes.ArtistThreadEdit, {
    artistId: thread.artistId ?? '',
    threadId: thread.id,
  })

  return (
    <ThreadArticle
      thread={thread}
      pictureUri={thread.thumbnail?.mediumUri}
      inset={inset}
      byline={
        author && (
          <>
            <AuthorLink author={author} />
            <Typography variant="caption" color="textSecondary" noWrap sx={{ flex: '1 0 auto' }}>
              {thread.formattedCreatedAt}
            </Typography>
            <AuthorMenu
              displayName={author.displayName}
              cancelText={t('common:cancel')}
              entries={
                isOwn
                  ? [
                      { title: t('edit'), href: editPage },
                      { title: t('delete'), run: actions.onDeleteThread, success: t('deleteComplete') },
                    ]
                  : [
                      { title: t('report'), run: actions.onReportUser },
                      { title: t('block'), run: actions.onBlockUser, success: t('blockUserSuccess') },
                    ]
              }
            />
          </>
        )
      }
    >
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'flex-end', mt: 2, mr: -2 }}>
        <IconButton.Like
          aria-label={t('frame:like')}
          aria-pressed={!!thread.isLike}
          liked={!!thread.isLike}
          onClick={handleLoginModal(actions.onLikeOrUnlike)}
        />
        <Count>{thread.likeCount}</Count>
        {onReply && (
          <>
            <IconButton.Reply aria-label={t('frame:reply')} onClick={handleLoginModal(onReply)} />
            <Count>{thread.commentCount}</Count>
          </>
        )}
      </Stack>
    </ThreadArticle>
  )
}

export const ThreadDetailSkeleton = () => (
  <div>
    <Skeleton variant="rectangular" height={threadPictureHeight} />
    <Box sx={{ px: 5, pt: 4, pb: '56px' }}>
      <SkeletonText variant="large" numberOfLine={2} lastWidth="75%" />
      <AuthoredTextSkeleton />
    </Box>
  </div>
)
