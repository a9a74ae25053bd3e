import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { CommentBoxFragment } from '#/api/fragments/community.generated'
import { AuthorLink } from '#/components/comments/AuthorLink'

export const messageRow = { mx: 5, py: 3, borderBottom: 1, borderColor: 'grey.100' }

export const TradeMessageItem = ({ message }: { message: CommentBoxFragment }) => (
  <Box component="article" sx={messageRow}>
    <Stack direction="row" sx={{ height: 28 }}>
      {message.commenter && <AuthorLink author={message.commenter} />}
    </Stack>
    <Typography variant="body2" sx={{ mt: 2, whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
      {message.content}
    </Typography>
    <Typography variant="caption" component="p" align="right" sx={{ color: 'text.hint' }}>
      {message.formattedCreatedAt}
    </Typography>
  </Box>
)

export const TradeMessageSkeleton = () => (
  <Box sx={messageRow}>
    <Stack direction="row" sx={{ gap: 2, mb: 2, alignItems: 'center' }}>
      <Skeleton variant="circular" width={28} height={28} />
      <Skeleton width="25%" />
    </Stack>
    <Skeleton />
    <Skeleton width="75%" />
    <Skeleton width="25%" sx={{ ml: 'auto' }} />
  </Box>
)
