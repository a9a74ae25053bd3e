import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { ThreadBoxFragment } from '#/api/fragments/community.generated'
import { CoverPicture } from '#/components/media/CoverPicture'
import { LinkifiedText } from '#/components/posts/LinkifiedText'
import { ThreadCategoryChip } from '#/components/threads/ThreadCategoryChip'
import type { ThreadValues } from './threadForm/threadValues'

export const threadPictureHeight = 281

interface ThreadArticleProps {
  thread:
    | Pick<ThreadBoxFragment, 'name' | 'description' | 'category' | 'isOfficial'>
    | (ThreadValues & { isOfficial?: never })
  pictureUri?: string | null
  inset?: boolean
  /** The author's row. */
  byline: ReactNode
  children?: ReactNode
}

/** A thread's opening, the same on its page and in its preview. */
export const ThreadArticle = ({ thread, pictureUri, inset, byline, children }: ThreadArticleProps) => (
  <section>
    {pictureUri && (
      <Box
        sx={{
          height: threadPictureHeight,
          bgcolor: 'grey.100',
          ...(inset && { mx: 5, borderRadius: 2 }),
        }}
      >
        <CoverPicture src={pictureUri} alt={thread.name} first />
      </Box>
    )}
    <Box sx={{ px: 5, pt: 4, overflowWrap: 'anywhere' }}>
      <Typography variant="h3" component="h2">
        {thread.name}
      </Typography>
      {(thread.isOfficial || thread.category) && (
        <ThreadCategoryChip isOfficial={thread.isOfficial} category={thread.category} sx={{ mt: 2 }} />
      )}
      <Stack direction="row" sx={{ alignItems: 'center', gap: 2, my: 3 }}>
        {byline}
      </Stack>
      <Typography variant="body2">
        <LinkifiedText>{thread.description}</LinkifiedText>
      </Typography>
      {children}
    </Box>
  </section>
)
