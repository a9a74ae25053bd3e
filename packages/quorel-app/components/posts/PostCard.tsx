import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import type { Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import type { SystemStyleObject } from '@mui/system'
import { Icons } from 'quorel-ui'
import { PostStatus } from '#/api/enumerations/posts'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { styleMixins } from '#/components/layout/styleMixins'
import { useLoginGate } from '#/components/login/loginGate'
import { premiumAccess } from '#/components/memberships/premiumAccess'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PostActions } from './PostActions'
import { aboveTapArea, PostCardLinkArea } from './PostCardLinkArea'
import { PostContentText } from './PostContentText'
import { PostMedia, type PostMediaProps } from './PostMedia'
import { PostMenu } from './PostMenu'
import { postTextLineCount, postTextMaxHeight } from './postText'

export interface PostCardProps {
  post: PostBoxFragment
  fullWidth?: boolean
  /** The whole card opens the post. */
  clickable?: boolean
  /** Its `height` limits the text too. */
  sx?: SystemStyleObject<Theme>
  mediaProps?: Pick<PostMediaProps, 'sx'>
  fullContent?: boolean
  onLike?: () => unknown
  onReply?: () => unknown
  isMembershipPersonalInformationRequired?: boolean | null
  onReportArtist?: () => Promise<unknown>
  onBlockArtist?: () => Promise<unknown>
  isConsole?: boolean
  onDeletePost?: (postId: string) => Promise<unknown>
  loadingDeletePost?: boolean
  /** The signed-in user. */
  userId?: string | null
  enableEmbedHtml?: boolean
  onClickShare?: () => unknown
}

function limitText(post: PostBoxFragment, cardHeight: number) {
  const maxHeight = postTextMaxHeight(cardHeight, post)
  return {
    ...styleMixins.lineCamp(postTextLineCount(post)),
    whiteSpace: 'pre-wrap',
    maxHeight: maxHeight < 0 ? undefined : maxHeight,
  }
}

export function PostCard({
  post,
  fullWidth,
  clickable = true,
  sx,
  mediaProps,
  fullContent,
  isMembershipPersonalInformationRequired,
  onReportArtist,
  onBlockArtist,
  isConsole,
  userId,
  enableEmbedHtml = false,
  ...actions
}: PostCardProps) {
  const { t } = useTranslator('postDetail')
  const { artist, category } = post
  const access = premiumAccess(post, { isMembershipPersonalInformationRequired })
  const isOwn = !!artist && artist.id === userId
  const height = sx && 'height' in sx && typeof sx.height === 'number' ? sx.height : 0
  // Locked posts tell all that they have to say, as far as the card has room.
  const isCut = !fullContent && (access !== 'membersOnly' || !!height)

  return (
    <Card
      elevation={0}
      sx={{
        width: fullWidth ? 1 : 315,
        borderRadius: 2,
        bgcolor: clickable ? 'grey.50' : 'transparent',
        ...sx,
      }}
    >
      <PostCardLinkArea
        clickable={clickable}
        post={post}
        isAccessible={access !== 'membersOnly'}
        isConsole={isConsole}
        isShowModalPersonalInfoRequire={access === 'personalInformation'}
      >
        <PostMedia {...mediaProps} post={post} clickable={clickable} />
        {post.status === PostStatus.Scheduled && (
          <Stack
            direction="row"
            spacing={1}
            sx={{ px: 4, pt: 3, alignItems: 'center', color: 'primary.main' }}
          >
            <Icons.Calendar sx={{ fontSize: 16, color: 'inherit' }} />
            <Typography variant="subtitle2" component="span" color="inherit">
              {t('scheduleMessage', { date: post.formattedPublishedAt ?? '' })}
            </Typography>
          </Stack>
        )}
        <Stack direction="row" spacing={2} sx={{ height: 60, px: 4, alignItems: 'center' }}>
          <PostArtist post={post} />
          <span style={{ flex: 1 }} />
          {post.isPremium && <Icons.MembersOnly sx={{ color: 'info.main' }} />}
          {!clickable && !isConsole && !isOwn && (
            <PostMenu
              displayName={artist?.displayName}
              onReportArtist={onReportArtist}
              onBlockArtist={onBlockArtist}
            />
          )}
        </Stack>
        {category?.name && (
          <Label sx={{ maxWidth: 'calc(100% - 32px)', mx: 4, mb: 1, ...chipColors.light }}>
            <span style={styleMixins.lineCamp(1)}>{category.name}</span>
          </Label>
        )}
        <Typography
          variant="body2"
          component="div"
          sx={{ mx: 4, ...(isCut ? limitText(post, height) : undefined) }}
        >
          <PostContentText text={post.content} enableEmbedHtml={enableEmbedHtml} tagName="form" />
        </Typography>
        <PostActions {...actions} post={post} access={access} isEditable={!!isConsole && isOwn} />
      </PostCardLinkArea>
    </Card>
  )
}

function PostArtist({ post: { artist, formattedRelativePublishedAt } }: Pick<PostCardProps, 'post'>) {
  const { handleLoginModal } = useLoginGate()
  return (
    <ButtonBase
      href={generatePath(routes.UserProfile, { userId: artist?.id ?? '' })}
      onClick={handleLoginModal()}
      sx={{ minWidth: 0, gap: 2, textAlign: 'start', borderRadius: '18px', ...aboveTapArea }}
    >
      <Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 36, height: 36 }} />
      <Typography variant="subtitle1" component="span" sx={styleMixins.lineCamp(1)}>
        {artist?.displayName}
      </Typography>
      <Typography variant="caption" color="textSecondary" noWrap sx={{ flexShrink: 0 }}>
        {formattedRelativePublishedAt}
      </Typography>
    </ButtonBase>
  )
}
