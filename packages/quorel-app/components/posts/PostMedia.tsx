import type { SxProps, Theme } from '@mui/material/styles'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'

export interface PostMediaProps {
  post: PostBoxFragment
  clickable?: boolean
  sx?: SxProps<Theme>
}
