import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { DialogButton, IconButton, InformationModal } from 'quorel-ui'
import { useLayoutEffect, useState } from 'react'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { AudienceCountChip, LikeCountChip, MemberOnlyChip } from '#/components/live/chips'
import { LiveCommentList, liveCommentListHandle } from '#/components/live/LiveCommentList'
import { shades } from '#/components/live/LiveStage'
import { LiveTips } from '#/components/live/LiveTips'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { routeNames } from '#/shell/navigation/routes'
import { BroadcastControls } from '../BroadcastControls'
import { BroadcastStage } from '../BroadcastStage'
import { LiveCountdownChip } from './LiveCountdownChip'
import type { useConsoleLiveDetailPage } from './useConsoleLiveDetailPage'

type Props = ViewProps<typeof useConsoleLiveDetailPage>

export function ConsoleLiveDetailTemplate(props: Props) {
  const { t } = useTranslator('frame')
  const { state } = props
  if (state.isMissing) return <NotFoundPage />
  return (
    <BroadcastStage title={routeNames.LiveDetail} state={state}>
      <BroadcastControlPanel {...props} />
      <Stack
        direction="row"
        sx={{
          ...shades.bottom,
          alignItems: 'flex-end',
          pr: 4,
          pb: `calc(8px + ${safeAreaInsets.safeAreaBottom})`,
        }}
      >
        <Box sx={{ flex: 1, minWidth: 0 }}>
          {state.showComment && <BroadcastCommentList {...state.feed} />}
        </Box>
        <IconButton.Share
          size="small"
          color="white"
          aria-label={t('share')}
          onClick={props.onShare}
          sx={{ my: 2 }}
        />
      </Stack>
    </BroadcastStage>
  )
}

function BroadcastControlPanel(props: Props) {
  const { t } = useTranslator('consoleLiveDetail')
  const { feed, startedAt, isPremium, endingLiveStream } = props.state
  const [isStopAsked, setStopAsked] = useState(false)
  return (
    <Stack component="header" sx={{ ...shades.top, gap: 2, pb: 2 }}>
      <Stack direction="row" sx={{ pl: 4, pr: 2, alignItems: 'flex-start' }}>
        <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
          <Stack direction="row" sx={{ gap: 1, flexWrap: 'wrap' }}>
            {!!startedAt && <LiveCountdownChip startedAt={startedAt} />}
            {isPremium && <MemberOnlyChip />}
          </Stack>
          <Stack direction="row" sx={{ gap: 1, flexWrap: 'wrap' }}>
            <AudienceCountChip count={feed.audienceCount} />
            <LikeCountChip count={feed.likeCount} />
          </Stack>
        </Stack>
        <BroadcastControls {...props} onClose={() => setStopAsked(true)} />
      </Stack>
      <LiveTips sendPoints={feed.sendPoints} lastCommentPoint={feed.lastTip} />
      <InformationModal
        open={isStopAsked}
        onClose={() => setStopAsked(false)}
        title={t('stopLiveModalTitle')}
        content=""
        buttons={
          <DialogButton loading={endingLiveStream} onClick={props.onStopStream}>
            {t('finish')}
          </DialogButton>
        }
        cancelText={t('close')}
      />
    </Stack>
  )
}

function BroadcastCommentList({ comments, paging }: Props['state']['feed']) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new comment brings the end into view
  useLayoutEffect(() => liveCommentListHandle.current?.toBottom(), [comments.length])
  return <LiveCommentList comments={comments} error={paging.error} />
}
