import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Typography from '@mui/material/Typography'
import { Divider, IconButton, Icons } from 'quorel-ui'
import { useRef, useState } from 'react'
import { PostReplyThread } from '#/components/comments/PostReplyThread'
import { ReplyForm, type ReplyFormHandle } from '#/components/comments/ReplyForm'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routeNames } from '#/shell/navigation/routes'
import { useVisitState } from '#/shell/navigation/useVisitState'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { ThreadDetailHeader, ThreadDetailSkeleton } from './ThreadDetailHeader'
import type { useThreadDetail } from './useThreadDetail'

const infoStops = [0, 2 / 3, 1]

export function ThreadDetailTemplate({
  state,
  listProps,
  formProps,
  onUpdateArtistThreadMuteStatus,
  ...threadActions
}: ViewProps<typeof useThreadDetail>) {
  const { t } = useTranslator('threadDetail')
  const { page, thread, paging, unreadIndex, userId } = state
  const form = useRef<ReplyFormHandle>(null)
  const focusForm = () => form.current?.focus()
  const [isInfoOpen, setInfoOpen] = useState(false)
  const [hasSeenEnd, setSeenEnd] = useVisitState('hasSeenEnd', false)
  const MuteButton = thread?.isAllowNotification ? IconButton.AudioOn : IconButton.AudioOff

  return (
    <ArtistThemeProvider artistId={thread?.artistId ?? undefined}>
      <PageMeta title={thread?.name || routeNames.ArtistThreadDetail} />
      <BaseLayout
        showScrollBar
        header={{
          back: true,
          defaultBackPage: state.backPage,
          title: thread && <Title name={thread.name} onClick={() => setInfoOpen(true)} />,
          right: thread && (
            <MuteButton
              aria-label={t('frame:threadNotifications')}
              aria-pressed={!!thread.isAllowNotification}
              onClick={onUpdateArtistThreadMuteStatus}
              sx={{ mr: -2 }}
            />
          ),
        }}
        // A comment names the thread's artist.
        customNavigation={page.data && <ReplyForm ref={form} {...formProps} />}
      >
        <PageState of={page} placeholder={<ThreadDetailSkeleton />}>
          {(loaded) => (
            <>
              <ThreadDetailHeader {...threadActions} thread={loaded} userId={userId} onReply={focusForm} />
              <Divider sx={{ mt: 3 }} />
              <PostReplyThread
                {...listProps}
                {...paging}
                comments={state.comments}
                userId={userId}
                inverted
                hiddenHeader
                showReaction
                unreadIndex={unreadIndex}
                showUnreadButton={unreadIndex !== undefined && !hasSeenEnd}
                onHideUnreadButton={() => setSeenEnd(true)}
                onClickReply={focusForm}
              />
            </>
          )}
        </PageState>
      </BaseLayout>
      <BottomSheetModal
        open={isInfoOpen}
        onClose={() => setInfoOpen(false)}
        breakpoints={infoStops}
        initialBreakpoint={2 / 3}
        handle
      >
        <Box sx={{ display: 'flex', justifyContent: 'flex-end', p: 2 }}>
          <IconButton.Close aria-label={t('frame:close')} onClick={() => setInfoOpen(false)} />
        </Box>
        {thread && <ThreadDetailHeader {...threadActions} thread={thread} userId={userId} inset />}
      </BottomSheetModal>
    </ArtistThemeProvider>
  )
}

const Title = ({ name, onClick }: { name?: string | null; onClick: () => void }) => (
  <Typography variant="h5" component="h1" sx={{ display: 'flex', justifyContent: 'center' }}>
    <ButtonBase aria-haspopup="dialog" onClick={onClick} sx={{ minWidth: 0, gap: 1, py: 2, font: 'inherit' }}>
      <Typography variant="inherit" component="span" noWrap>
        {name}
      </Typography>
      <Icons.Info fontSize="small" sx={{ flexShrink: 0 }} />
    </ButtonBase>
  </Typography>
)
