import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { useEffect, useEffectEvent, useRef } from 'react'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { skippedWhenFar } from '#/components/lists/ListRow'
import type { Paging } from '#/components/lists/useNextPage'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { CommentButton } from './CommentButton'
import { CommunityNotice } from './CommunityNotice'
import { glideToEnd } from './glideToEnd'
import { PostReplyItem, PostReplyItemSkeleton, type ReplyEntry, type ReplySettings } from './PostReplyItem'

interface PostReplyThreadProps extends ReplySettings, Paging {
  inverted?: boolean
  /** Newest first; nothing while they are unknown. */
  comments?: readonly ReplyEntry[] | null
  hiddenHeader?: boolean
  hiddenNotice?: boolean
  /** With null, the loaded entries are counted. */
  commentCount?: number | null
  /** Of the viewer, on the button that shows and hides the form. */
  avatarUri?: string | null
  onToggleButtonComment?: () => void
  unreadIndex?: number
  showUnreadButton?: boolean
  /** The user has come to the end of the list, by the button or without it. */
  onHideUnreadButton?: () => void
}

const holds = (comment: ReplyEntry, id?: string) =>
  !!id &&
  (comment.id === id || ('replies' in comment && itemsOf(comment.replies).some((reply) => reply.id === id)))

const placeholder = [0, 1, 2].map((key) => <PostReplyItemSkeleton key={key} divider />)

/** The one list of comments and replies. It only draws: `useComments` and `usePostReplies` give its handlers. */
export function PostReplyThread({
  comments,
  loading,
  error,
  hasNextPage,
  onFetchMore,
  inverted,
  hiddenHeader,
  hiddenNotice = true,
  commentCount = 0,
  avatarUri,
  onToggleButtonComment,
  unreadIndex,
  showUnreadButton,
  onHideUnreadButton,
  ...settings
}: PostReplyThreadProps) {
  const { t } = useTranslator('postDetail')
  return (
    <section>
      {!hiddenHeader && (
        <Stack direction="row" sx={{ alignItems: 'baseline', gap: 2, px: 5, pt: 4, pb: 2 }}>
          <Typography variant="h5" component="h2">
            {t('comment')}
          </Typography>
          {!!comments?.length && (
            <Typography variant="body2" color="textSecondary">
              {commentCount ?? comments.length}
            </Typography>
          )}
        </Stack>
      )}
      {!hiddenNotice && <CommunityNotice />}
      {onToggleButtonComment && (
        <CommentButton avatarUri={avatarUri} onClick={onToggleButtonComment}>
          {t('sendComment')}
        </CommentButton>
      )}
      <InfiniteList
        {...{ loading, error, hasNextPage, onFetchMore, inverted }}
        nodes={comments?.map((comment, index) => (
          <PostReplyItem
            key={comment.id}
            {...settings}
            comment={comment}
            divider
            isFirstUnread={index === unreadIndex}
          />
        ))}
        // As a layer of their own, the rows aren't painted again for each letter typed below them.
        componentProps={{ spacing: 0, sx: { position: 'relative', isolation: 'isolate' } }}
        fadeSx={skippedWhenFar}
        // It brings itself into view.
        awakeKey={comments?.find((comment) => holds(comment, settings.sentId))?.id}
        emptyMessage={t('emptyReplyMessage')}
        loadingComponent={placeholder}
      />
      {showUnreadButton && <UnreadButton onHide={onHideUnreadButton} />}
    </section>
  )
}

function UnreadButton({ onHide }: { onHide?: () => void }) {
  const { t } = useTranslator('postDetail')
  const end = useRef<HTMLDivElement>(null)
  const hide = useEffectEvent(() => onHide?.())
  useEffect(() => {
    const observer = new IntersectionObserver((entries) => entries.at(-1)?.isIntersecting && hide())
    observer.observe(end.current!)
    return () => observer.disconnect()
  }, [])

  // The reply form covers the foot of the screen.
  const aboveForm = `calc(56px + ${safeAreaInsets.safeAreaBottom})`
  return (
    <>
      <Box sx={{ position: 'fixed', left: '50%', bottom: aboveForm, mb: 3, zIndex: 9, translate: '-50%' }}>
        <Button
          size="small"
          startIcon={<Icons.DownArrow sx={{ color: 'inherit' }} />}
          onClick={() => {
            glideToEnd()
            onHide?.()
          }}
          sx={{ whiteSpace: 'nowrap', boxShadow: 3 }}
        >
          {t('unreadComments')}
        </Button>
      </Box>
      <div ref={end} />
    </>
  )
}
