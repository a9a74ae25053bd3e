import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { IconButton, Icons } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type { CommentBoxFragment } from '#/api/fragments/community.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { aboveTapArea } from '#/components/posts/PostCardLinkArea'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

interface CommentFeedCardProps {
  comment: CommentBoxFragment
  fullWidth?: boolean
  sx?: SxProps<Theme>
  likeComment?: () => unknown
}

export function CommentFeedCard({ comment, fullWidth, sx, likeComment }: CommentFeedCardProps) {
  const { t } = useTranslator('frame')
  const { id: commentId, commenter, content, formattedCreatedAt, isLike, likeCount, replyCount } = comment
  return (
    <Card
      elevation={0}
      sx={layerSx(
        { position: 'relative', width: fullWidth ? 1 : 315, p: 4, borderRadius: 2, bgcolor: 'grey.50' },
        sx,
      )}
    >
      <ButtonBase
        href={generatePath(routes.CommentDetail, { commentId })}
        aria-label={`${t('reply')} ${commenter?.displayName ?? ''}`}
        sx={{ position: 'absolute', inset: 0, zIndex: 1 }}
      />
      <ButtonBase
        href={generatePath(routes.UserProfile, { userId: commenter?.id ?? '' })}
        sx={{ gap: 3, maxWidth: 1, textAlign: 'start', borderRadius: '18px', ...aboveTapArea }}
      >
        <Avatar src={commenter?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 36, height: 36 }} />
        <Stack sx={{ minWidth: 0 }}>
          <Typography variant="subtitle1" component="span" color="textSecondary" sx={styleMixins.lineCamp(1)}>
            {commenter?.displayName}
          </Typography>
          <Typography variant="caption" color="textSecondary" noWrap>
            {commenter?.formattedAccountId}
          </Typography>
        </Stack>
      </ButtonBase>
      <Typography variant="body2" sx={{ pt: 3, whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
        {content}
      </Typography>
      <Stack direction="row" spacing={1} useFlexGap sx={{ alignItems: 'center', height: 44, mb: '-8px' }}>
        <Typography variant="caption" color="textSecondary" sx={{ flex: 1 }}>
          {formattedCreatedAt}
        </Typography>
        <IconButton.Like
          aria-label={t('like')}
          aria-pressed={!!isLike}
          liked={!!isLike}
          onClick={() => likeComment?.()}
          sx={aboveTapArea}
        />
        <Typography variant="caption" color="textSecondary">
          {likeCount ?? 0}
        </Typography>
        <Icons.Reply sx={{ fontSize: 24, ml: 2 }} />
        <Typography variant="caption" color="textSecondary">
          {replyCount ?? 0}
        </Typography>
      </Stack>
    </Card>
  )
}
