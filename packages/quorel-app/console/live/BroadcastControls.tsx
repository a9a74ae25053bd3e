import Stack from '@mui/material/Stack'
import { IconButton } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

interface Props {
  state: { playingAudio: boolean; playingVideo: boolean; showComment: boolean }
  toggleAudio: () => void
  toggleVideo: () => void
  switchCamera: () => void
  toggleComment: () => void
  onClose: () => void
}

export function BroadcastControls({ state: { playingAudio, playingVideo, showComment }, ...actions }: Props) {
  const { t } = useTranslator('consoleLiveDetail')
  const Microphone = playingAudio ? IconButton.AudioOn : IconButton.AudioOff
  const Camera = playingVideo ? IconButton.CameraOn : IconButton.CameraOff
  const Comments = showComment ? IconButton.Reply : IconButton.ReplyOff
  const button = (label: string, onClick: () => void, isOn?: boolean) => ({
    color: 'white',
    'aria-label': label,
    'aria-pressed': isOn,
    onClick,
  })
  return (
    <Stack direction="row" sx={{ justifyContent: 'flex-end' }}>
      <Microphone {...button(t('microphone'), actions.toggleAudio, playingAudio)} />
      {playingVideo && <IconButton.CameraRotate {...button(t('switchCamera'), actions.switchCamera)} />}
      <Camera {...button(t('camera'), actions.toggleVideo, playingVideo)} />
      <Comments {...button(t('showComments'), actions.toggleComment, showComment)} />
      <IconButton.Close {...button(t('close'), actions.onClose)} />
    </Stack>
  )
}
