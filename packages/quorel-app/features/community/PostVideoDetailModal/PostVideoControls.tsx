import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Link from '@mui/material/Link'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton, Icons } from 'quorel-ui'
import { Fragment, memo, useState } from 'react'
import { Label } from '#/components/chips/Label'
import { LowerParts } from '#/components/layout/LowerParts'
import { safeAreaInsets, styleMixins } from '#/components/layout/styleMixins'
import { useLoginGate } from '#/components/login/loginGate'
import { useKeptFocus } from '#/components/players/useKeptFocus'
import { PostMenu } from '#/components/posts/PostMenu'
import { usePostActions } from '#/components/posts/usePostActions'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useCurrentUser } from '#/shell/session/session'
import type { FeedPost } from './feedRules'
import { PostVideoProgress, progressStyles } from './PostVideoProgress'

type PostProps = { post: FeedPost; onReload: () => Promise<unknown> }
type PlaybackProps = { video: HTMLVideoElement | null; playing: boolean; onToggle: () => void }

const bar = {
  position: 'absolute',
  inset: 'auto 0 0',
  px: 4,
  pt: 6,
  pb: `calc(12px + ${safeAreaInsets.safeAreaBottom})`,
  color: 'white',
  background: 'linear-gradient(0deg, rgba(51, 51, 51, 0.85) 42%, rgba(0, 0, 0, 0.00) 100%)',
  '& .MuiTypography-root': { color: 'inherit' },
}

const playbackRow = { alignItems: 'center', gap: 3, contain: 'layout', ...progressStyles }

export function PostVideoControls({ post, onReload, ...playback }: PostProps & PlaybackProps) {
  // A neighbour comes while the list still glides, and out of sight: it can take a frame for each part.
  const [Parts] = useState(() => (playback.playing ? Fragment : LowerParts))
  return (
    <Box sx={bar}>
      <Parts>
        <PlaybackRow {...playback} />
        <PostRows post={post} onReload={onReload} />
      </Parts>
    </Box>
  )
}

function PlaybackRow({ video, playing, onToggle }: PlaybackProps) {
  const { t } = useTranslator('player')
  const Toggle = playing ? IconButton.Pause : IconButton.PlayFilled
  return (
    <Stack direction="row" sx={playbackRow}>
      <Toggle
        ref={useKeptFocus()}
        size="large"
        color="white"
        aria-label={t(playing ? 'pause' : 'frame:play')}
        onClick={onToggle}
        sx={{ mx: -2 }}
      />
      <PostVideoProgress video={video} />
    </Stack>
  )
}

const PostRows = memo(function PostRows({ post, onReload }: PostProps) {
  const { t } = useTranslator('frame')
  const { user } = useCurrentUser()
  const { handleLoginModal } = useLoginGate()
  const params = { postId: post.id }
  const postPage = generatePath(routes.PostDetail, params)
  const { onLike, onClickShare, ...menu } = usePostActions(
    post,
    generatePath(routes.PostVideoDetailModal, params),
    onReload,
  )
  return (
    <>
      <Stack
        direction="row"
        sx={{ height: 46, alignItems: 'center', gap: 2, '&& > button svg': { color: 'white' } }}
      >
        <ArtistLine post={post} />
        {post.isPremium && <Icons.MembersOnly color="white" />}
        {user?.uid !== post.artist?.id && <PostMenu displayName={post.artist?.displayName} {...menu} />}
      </Stack>
      <Stack
        direction="row"
        sx={{ height: 48, ml: -2, alignItems: 'center', '& > .MuiTypography-root': { minWidth: 16, mr: 2 } }}
      >
        <IconButton.Like
          aria-label={t('like')}
          aria-pressed={!!post.isLike}
          liked={!!post.isLike}
          color="white"
          onClick={handleLoginModal(onLike)}
        />
        <Typography variant="caption">{post.likeCount ?? 0}</Typography>
        <IconButton.Reply aria-label={t('reply')} color="white" href={postPage} />
        <Link href={postPage} variant="caption" underline="none" tabIndex={-1}>
          {post.replyCount ?? 0}
        </Link>
        <IconButton.Share aria-label={t('share')} color="white" onClick={onClickShare} />
      </Stack>
      <Box sx={{ minHeight: '5dvh' }}>
        <Link
          href={postPage}
          variant="body2"
          underline="none"
          sx={{ ...styleMixins.lineCamp(2), overflowWrap: 'anywhere' }}
        >
          {post.content}
        </Link>
      </Box>
    </>
  )
})

const ArtistLine = ({
  post: { artist, category, formattedRelativePublishedAt },
}: Pick<PostProps, 'post'>) => (
  <ButtonBase
    href={generatePath(routes.UserProfile, { userId: artist?.id ?? '' })}
    sx={{ minWidth: 0, mr: 'auto', gap: 2, borderRadius: '14px' }}
  >
    <Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
    <Typography variant="subtitle1" component="span" noWrap>
      {artist?.displayName}
    </Typography>
    <Typography variant="caption" sx={{ flexShrink: 0 }}>
      {formattedRelativePublishedAt}
    </Typography>
    {category?.name && (
      <Label sx={{ maxWidth: 120, bgcolor: 'rgba(255, 255, 255, 0.2)', color: 'white' }}>
        <span style={styleMixins.lineCamp(1)}>{category.name}</span>
      </Label>
    )}
  </ButtonBase>
)
