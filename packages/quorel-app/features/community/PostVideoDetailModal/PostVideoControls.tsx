import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Link from '@mui/material/Link'
import Slider from '@mui/material/Slider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton, Icons } from 'quorel-ui'
import { memo } from 'react'
import { Label } from '#/components/chips/Label'
import { safeAreaInsets, styleMixins } from '#/components/layout/styleMixins'
import { useLoginGate } from '#/components/login/loginGate'
import { type Playback, usePlaybackPosition } from '#/components/players/playback'
import { formatShortTime } from '#/components/players/playbackTime'
import { useKeptFocus } from '#/components/players/useKeptFocus'
import { PostMenu } from '#/components/posts/PostMenu'
import { usePostActions } from '#/components/posts/usePostActions'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useCurrentUser } from '#/shell/session/session'
import type { FeedPost } from './feedRules'

type PostProps = { post: FeedPost; onReload: () => Promise<unknown> }
type PlaybackProps = { playback: Playback; playing: boolean; onToggle: () => void }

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

// Progress comes ten times a second, so its styles stand here.
const playbackRow = {
  alignItems: 'center',
  gap: 3,
  contain: 'layout',
  '& time': { flexShrink: 0, typography: 'caption', color: 'inherit', fontVariantNumeric: 'tabular-nums' },
  '& .MuiSlider-root': { height: 5, color: 'white' },
  '& .MuiSlider-track': { border: 0, transition: 'none' },
  '& .MuiSlider-rail': { bgcolor: '#4d4d4d', opacity: 1 },
  // The thumb holds the keyboard's focus, and shows for that alone.
  '& .MuiSlider-thumb': { transition: 'none', '&:not(.Mui-focusVisible)': { opacity: 0 } },
}

export const PostVideoControls = ({ post, onReload, ...playback }: PostProps & PlaybackProps) => (
  <Box sx={bar}>
    <PlaybackRow {...playback} />
    <PostRows post={post} onReload={onReload} />
  </Box>
)

function PlaybackRow({ playback, playing, onToggle }: PlaybackProps) {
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
      <Progress playback={playback} />
    </Stack>
  )
}

function Progress({ playback }: Pick<PlaybackProps, 'playback'>) {
  const { t } = useTranslator('player')
  const position = usePlaybackPosition(playback)
  const end = Number.isFinite(playback.duration) ? playback.duration : 0
  return (
    <>
      <time>
        {formatShortTime(position)} / {formatShortTime(end)}
      </time>
      <Slider
        aria-label={t('position')}
        aria-valuetext={formatShortTime(position)}
        max={end || 1}
        step={0.1}
        value={end ? position : 0}
        onChange={(_, seconds) => playback.seek(seconds)}
      />
    </>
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
