import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { useState } from 'react'
import { LiveCommentList } from '#/components/live/LiveCommentList'
import { LiveMembersOnlyModal } from '#/components/live/LiveMembersOnlyModal'
import { LiveBackdrop, LiveColumn, LiveStage, LiveVideo, shades } from '#/components/live/LiveStage'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { LiveCommentBar } from './LiveCommentBar'
import { guidelineHeight, LiveGuidelineSnackbar } from './LiveGuidelineSnackbar'
import { LeaveButton, LiveOverlayHeader } from './LiveOverlayHeader'
import { OverlayPanes } from './OverlayPanes'
import type { useLiveDetail } from './useLiveDetail'

export function LiveDetailTemplate(props: ViewProps<typeof useLiveDetail>) {
  const { t } = useTranslator('liveDetail')
  const { phase, isEnded, artist, playingVideo, feed } = props.state
  const mayComment = phase !== 'membersOnly' && phase !== 'informationOwed'
  const [hasGuideline, setGuideline] = useState(true)
  return (
    <LiveStage title={useRouteTitle()}>
      {!isEnded && <LiveVideo />}
      {(isEnded || !playingVideo) && (
        <LiveBackdrop avatar={artist?.avatar?.uri}>
          <Typography variant="h4" component="h1" sx={{ color: 'white' }}>
            {artist?.displayName}
          </Typography>
          {isEnded && <Typography sx={{ color: 'white' }}>{t('liveStreamEnded')}</Typography>}
        </LiveBackdrop>
      )}
      {isEnded ? (
        <LiveColumn>
          <Stack sx={{ ...shades.top, px: 4, alignItems: 'flex-end' }}>
            <LeaveButton onClick={props.onLeaveChannel} />
          </Stack>
        </LiveColumn>
      ) : (
        <>
          <OverlayPanes>
            <LiveColumn>
              <LiveOverlayHeader {...props} />
              {mayComment && (
                <Stack sx={{ ...shades.bottom, minHeight: 0 }}>
                  <LiveCommentList
                    comments={feed.comments}
                    covered={hasGuideline ? guidelineHeight : 0}
                    {...feed.paging}
                  />
                  <LiveCommentBar {...props} />
                </Stack>
              )}
            </LiveColumn>
          </OverlayPanes>
          <LiveGuidelineSnackbar open={hasGuideline} setOpen={setGuideline} />
        </>
      )}
      {phase === 'membersOnly' && (
        <MembersOnlyNotice artistId={artist?.id} displayName={artist?.displayName} />
      )}
    </LiveStage>
  )
}

function MembersOnlyNotice(artist: { artistId?: string; displayName?: string | null }) {
  const [isOpen, setOpen] = useState(true)
  return <LiveMembersOnlyModal {...artist} open={isOpen} onClose={() => setOpen(false)} />
}
