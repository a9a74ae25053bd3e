import Stack from '@mui/material/Stack'
import { Divider } from 'quorel-ui'
import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { PostReplyThread } from '#/components/comments/PostReplyThread'
import { ReplyForm, type ReplyFormHandle } from '#/components/comments/ReplyForm'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { routeNames } from '#/shell/navigation/routes'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { MissionResultModal } from '../MissionResultModal'
import { MissionDescriptionBlock, MissionDescriptionSkeleton } from './MissionDescriptionBlock'
import { MissionRewardBlock, MissionRewardSkeleton } from './MissionRewardBlock'
import { MissionSection, MissionSectionSkeleton } from './missionSections'
import type { useMissionDetail } from './useMissionDetail'

const blocks = { gap: 6, px: 5, pt: 3, pb: 8 }

export function MissionDetailTemplate({
  state,
  listProps,
  formProps,
  ...answers
}: ViewProps<typeof useMissionDetail>) {
  const { page, title, user } = state
  const form = useRef<ReplyFormHandle>(null)
  const [isWriting, setWriting] = useState(false)

  function write() {
    // A phone opens its keyboard only for a focus that is set during the tap.
    flushSync(() => setWriting(true))
    form.current?.focus()
  }

  const commentButton = {
    avatarUri: user?.avatar?.smallUri,
    onToggleButtonComment: isWriting ? () => setWriting(false) : write,
  }

  if (page.status === 'missing') return <NotFoundPage />
  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <PageMeta title={[routeNames.MissionDetail, title]} />
      <BaseLayout
        header={{ back: true, defaultBackPage: state.backPage, title }}
        customNavigation={isWriting && <ReplyForm ref={form} {...formProps} />}
      >
        <PageState
          of={page}
          placeholder={
            <>
              <MissionSkeleton />
              <Divider />
              <PostReplyThread {...(state.artistId && commentButton)} loading={state.paging.loading} />
            </>
          }
        >
          {(mission) => (
            <>
              <Stack sx={blocks}>
                <MissionDescriptionBlock mission={mission} />
                <MissionRewardBlock reward={mission.reward} user={user} />
                <MissionSection
                  mission={mission}
                  watch={state.watch}
                  busy={state.submittingAnswer}
                  {...answers}
                />
              </Stack>
              <Divider />
              <PostReplyThread
                {...listProps}
                {...state.paging}
                comments={state.comments}
                commentCount={mission.commentCount}
                userId={user?.id}
                showReaction
                onClickReply={write}
                {...commentButton}
              />
            </>
          )}
        </PageState>
        <MissionResultModal {...state.result} />
      </BaseLayout>
    </ArtistThemeProvider>
  )
}

const MissionSkeleton = () => (
  <Stack sx={blocks}>
    <MissionDescriptionSkeleton />
    <MissionRewardSkeleton />
    <MissionSectionSkeleton />
  </Stack>
)
