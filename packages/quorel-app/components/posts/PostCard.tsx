import Card from '@mui/material/Card'
import type { SxProps, Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import type { PostMediaProps } from './PostMedia'

export interface PostCardProps {
  post: PostBoxFragment
  fullWidth?: boolean
  /** The whole card opens the post. */
  clickable?: boolean
  /** Its `height` limits the text too. */
  sx?: SxProps<Theme> & { height?: number }
  mediaProps?: Partial<PostMediaProps>
  fullContent?: boolean
  onLike?: () => unknown
  onReply?: () => unknown
  isMembershipPersonalInformationRequired?: boolean | null
  onReportArtist?: () => Promise<unknown>
  onBlockArtist?: () => Promise<unknown>
  isConsole?: boolean
  onDeletePost?: (postId: string) => Promise<unknown>
  loadingDeletePost?: boolean
  userId?: string | null
  enableEmbedHtml?: boolean
  onClickShare?: () => unknown
}

export const PostCard = ({ post, fullWidth, sx }: PostCardProps) => (
  <Card elevation={0} sx={layerSx({ width: fullWidth ? 1 : 315 }, sx)}>
    <Typography>{post.content}</Typography>
  </Card>
)
