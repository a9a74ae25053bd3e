import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider, IconButton, SkeletonText } from 'quorel-ui'
import { useEffect, useRef } from 'react'
import type {
  CommentBoxFragment,
  CommentBoxWithoutRepliesFragment,
} from '#/api/fragments/community.generated'
import type { ReplyBoxFragment } from '#/api/fragments/posts.generated'
import { useLoginGate } from '#/components/login/loginGate'
import { AuthorMenu } from '#/components/posts/AuthorMenu'
import { Count } from '#/components/posts/Count'
import { LinkifiedText } from '#/components/posts/LinkifiedText'
import { aboveTapArea } from '#/components/posts/PostCardLinkArea'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { openLink } from '#/shell/navigation/openLink'
import { generatePath, routes } from '#/shell/navigation/routes'
import { AuthorLink } from './AuthorLink'
import { CommentImage } from './CommentImage'
import type { CommentTargetType } from './commentTargets'
import type { ReplyTarget } from './useReplyToReply'

type Comment = CommentBoxWithoutRepliesFragment & Partial<Pick<CommentBoxFragment, 'replies'>>
/** A comment, or a reply to a post, which has no picture and can't be answered. */
export type ReplyEntry = Comment | ReplyBoxFragment
type Author = NonNullable<Comment['commenter']>

export type CommentLike = { commentId: string; isLike: boolean; likeCount: number }

/** What a list hands to each of its entries. A handler that rejects is shown as a failure. */
export interface ReplySettings {
  /** The viewer. */
  userId?: string | null
  /** Both lead to the page of a comment's replies. */
  type?: CommentTargetType
  typeId?: string
  showReaction?: boolean
  hiddenReply?: boolean
  /** The entry that the user has just written: it comes into view. */
  sentId?: string
  onDeleteComment?: (commentId: string) => Promise<unknown>
  onReportUser?: (commentId: string, userId: string, accountId: string) => Promise<unknown>
  onBlockUser?: (userId: string) => Promise<unknown>
  onLikeOrUnlikeComment?: (like: CommentLike) => unknown
  onReplyToReply?: (target: ReplyTarget) => void
  onClickReply?: () => void
}

interface PostReplyItemProps extends ReplySettings {
  comment: ReplyEntry
  divider?: boolean
  /** The unread comments begin here. */
  isFirstUnread?: boolean
}

const indent = '36px'

export function PostReplyItem({ comment: entry, divider, isFirstUnread, ...settings }: PostReplyItemProps) {
  const { t } = useTranslator('frame')
  const { type, typeId, hiddenReply, showReaction, sentId } = settings
  const row = useRef<HTMLElement>(null)
  const isSent = entry.id === sentId
  useEffect(() => {
    // At once: older comments that join during a glide would end it on the way.
    if (isSent) row.current?.scrollIntoView({ block: 'center', behavior: 'instant' })
  }, [isSent])

  const comment = 'commenter' in entry ? entry : undefined
  const author = 'commenter' in entry ? entry.commenter : entry.responder
  if (!author) return null
  const replies = itemsOf(comment?.replies)
  const imageUri = comment?.resources?.[0]?.uri
  const repliesPath =
    type && typeId && generatePath(routes.ReplyDetail, { type, id: typeId, commentId: entry.id })

  function reply() {
    settings.onClickReply?.()
    if (!settings.onReplyToReply) return openLink(repliesPath)
    settings.onReplyToReply({
      accountId: author?.accountId ?? '',
      displayName: author?.displayName ?? '',
      commentId: entry.id,
    })
    // On some screens the form has only now appeared.
    settings.onClickReply?.()
  }

  return (
    <>
      <Box
        component="article"
        ref={row}
        sx={{ position: 'relative', isolation: 'isolate', px: 5, pt: 3, pb: 1 }}
      >
        {isFirstUnread && <UnreadMarker />}
        <Heading entry={entry} author={author} {...settings} />
        <Box sx={{ ml: indent }}>
          {imageUri && <CommentImage uri={imageUri} />}
          <Typography variant="body2" sx={{ my: 1, overflowWrap: 'anywhere', '& a': aboveTapArea }}>
            <LinkifiedText>{entry.content}</LinkifiedText>
          </Typography>
          {showReaction && settings.onLikeOrUnlikeComment && (
            <Reactions
              entry={entry}
              onLike={settings.onLikeOrUnlikeComment}
              replyCount={comment?.replyCount}
              onReply={comment && !hiddenReply ? reply : undefined}
            />
          )}
        </Box>
        {!!replies.length && !hiddenReply && repliesPath && (
          <ButtonBase
            href={repliesPath}
            aria-label={t('openReplies')}
            sx={{ position: 'absolute', inset: 0, zIndex: 1 }}
          />
        )}
      </Box>
      {divider && <Divider />}
      {!!replies.length && (
        <Box sx={{ ml: indent }}>
          {replies.toReversed().map((nested) => (
            <PostReplyItem key={nested.id} {...settings} comment={nested} divider showReaction hiddenReply />
          ))}
        </Box>
      )}
    </>
  )
}

// It covers the line above the entry, so that nothing moves when it comes or goes.
const UnreadMarker = () => (
  <Typography
    variant="overline"
    component="div"
    sx={{
      position: 'absolute',
      inset: '-1px 0 auto',
      px: 5,
      borderTop: '1px solid',
      color: 'like.tap',
      fontWeight: 'bold',
      lineHeight: '14px',
      textAlign: 'right',
    }}
  >
    NEW
  </Typography>
)

type HeadingProps = Omit<PostReplyItemProps, 'comment'> & { entry: ReplyEntry; author: Author }

function Heading({ entry, author, userId, onDeleteComment, onReportUser, onBlockUser }: HeadingProps) {
  const { t } = useTranslator('postDetail')
  const isOwn = author.id === userId
  return (
    <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
      <AuthorLink author={author} />
      <Typography variant="caption" color="textSecondary" noWrap sx={{ flex: '1 0 auto' }}>
        {entry.formattedCreatedAt}
      </Typography>
      <AuthorMenu
        displayName={author.displayName}
        cancelText={t('cancel')}
        entries={[
          {
            title: t('delete'),
            run: () => onDeleteComment?.(entry.id),
            success: t('deleteReply'),
            hidden: !isOwn,
          },
          {
            title: t('report'),
            run: () => onReportUser?.(entry.id, author.id, author.formattedAccountId ?? ''),
            hidden: isOwn,
          },
          {
            title: t('block'),
            run: () => onBlockUser?.(author.id),
            success: t('blockUserSuccess'),
            hidden: isOwn,
          },
        ]}
      />
    </Stack>
  )
}

interface ReactionsProps {
  entry: ReplyEntry
  onLike: (like: CommentLike) => unknown
  replyCount?: number | null
  onReply?: () => void
}

function Reactions({ entry, onLike, replyCount, onReply }: ReactionsProps) {
  const { t } = useTranslator('postDetail')
  const { handleLoginModal } = useLoginGate()
  const isLike = !!entry.isLike
  return (
    <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'flex-end', mr: -2 }}>
      <IconButton.Like
        size="small"
        aria-label={t('frame:like')}
        aria-pressed={isLike}
        liked={isLike}
        onClick={handleLoginModal(() =>
          onLike({ commentId: entry.id, isLike, likeCount: entry.likeCount ?? 0 }),
        )}
        sx={aboveTapArea}
      />
      <Count>{entry.likeCount}</Count>
      {onReply && (
        <>
          <IconButton.Reply size="small" aria-label={t('replyToReply')} onClick={onReply} sx={aboveTapArea} />
          {typeof replyCount === 'number' && <Count>{replyCount}</Count>}
        </>
      )}
    </Stack>
  )
}

export const PostReplyItemSkeleton = ({ divider }: { divider?: boolean }) => (
  <>
    <Stack direction="row" sx={{ gap: 2, px: 5, py: 3 }}>
      <Skeleton variant="circular" width={28} height={28} />
      <Box sx={{ flex: 1 }}>
        <SkeletonText variant="small" width="25%" />
        <SkeletonText variant="small" numberOfLine={3} lastWidth="75%" />
        <SkeletonText variant="small" width="25%" />
      </Box>
    </Stack>
    {divider && <Divider />}
  </>
)
