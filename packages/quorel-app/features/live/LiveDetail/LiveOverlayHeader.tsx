import Stack from '@mui/material/Stack'
import { IconButton } from 'quorel-ui'
import { AudienceCountChip, LikeCountChip, MemberOnlyChip, OverlayChip } from '#/components/live/chips'
import { shades } from '#/components/live/LiveStage'
import { LiveTips } from '#/components/live/LiveTips'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useLiveDetail } from './useLiveDetail'

const onGrey = { size: 'small', bgcolor: 'grey.100', color: 'grey.700' } as const

const LiveChip = () => <OverlayChip sx={{ bgcolor: 'like.main', fontWeight: 'bold' }}>LIVE</OverlayChip>

export function LeaveButton({ onClick }: { onClick: () => void }) {
  const { t } = useTranslator('liveDetail')
  return <IconButton.Close {...onGrey} aria-label={t('close')} onClick={onClick} />
}

export function LiveOverlayHeader({ state, onToggleAudio, onLeaveChannel }: ViewProps<typeof useLiveDetail>) {
  const { t } = useTranslator('liveDetail')
  const { feed, playingAudio } = state
  const Sound = playingAudio ? IconButton.AudioOn : IconButton.AudioOff
  return (
    <Stack component="header" sx={{ ...shades.top, gap: 2, pb: 2 }}>
      <Stack direction="row" sx={{ px: 4, gap: 3, alignItems: 'flex-start' }}>
        <Stack sx={{ flex: 1, gap: 1, pt: 1, alignItems: 'flex-start' }}>
          <Stack direction="row" sx={{ gap: 1 }}>
            <LiveChip />
            <AudienceCountChip count={feed.audienceCount} />
            <LikeCountChip count={feed.likeCount} />
          </Stack>
          {state.isPremium && <MemberOnlyChip />}
        </Stack>
        <Sound {...onGrey} aria-label={t('sound')} aria-pressed={playingAudio} onClick={onToggleAudio} />
        <LeaveButton onClick={onLeaveChannel} />
      </Stack>
      <LiveTips sendPoints={feed.sendPoints} lastCommentPoint={state.lastCommentPoint} />
    </Stack>
  )
}
