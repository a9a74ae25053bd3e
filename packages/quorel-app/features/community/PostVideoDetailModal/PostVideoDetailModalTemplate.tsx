import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { useState } from 'react'
import { ErrorNotice } from '#/components/errorPages/ErrorNotice'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { PostVideoFeed } from './PostVideoFeed'
import { PostVideoFeedModal } from './PostVideoFeedModal'
import type { usePostVideoDetailModal } from './usePostVideoDetailModal'

export function PostVideoDetailModalTemplate({
  state,
  onClose,
  ...actions
}: ViewProps<typeof usePostVideoDetailModal>) {
  const [muted, setMuted] = useState(false)
  if (state.isInvalidPost) return <ErrorNotice namespace="notFound" useNextRouter={false} />
  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <PageMeta />
      <BaseLayout margin>
        <PostVideoFeedModal muted={muted} onUnmute={() => setMuted(false)} onClose={onClose}>
          {state.isReady ? (
            <PostVideoFeed
              posts={state.posts}
              initialIndex={state.postIndex}
              user={state.user}
              muted={muted}
              setMuted={setMuted}
              {...actions}
            />
          ) : (
            <Placeholder error={state.error} />
          )}
        </PostVideoFeedModal>
      </BaseLayout>
    </ArtistThemeProvider>
  )
}

const Placeholder = ({ error }: { error: unknown }) => (
  <Stack sx={{ height: 1, alignItems: 'center', justifyContent: 'center' }}>
    <Skeleton variant="rounded" width="90%" height="90%" sx={{ bgcolor: 'rgba(255, 255, 255, 0.12)' }} />
    <FailureLine error={error} sx={{ position: 'absolute', px: 8, color: 'white' }} />
  </Stack>
)
