import Box from '@mui/material/Box'
import Slider from '@mui/material/Slider'
import Stack from '@mui/material/Stack'
import { IconButton } from 'quorel-ui'
import { useState } from 'react'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { type Playback, usePlaybackPosition } from './playback'
import { formatPlaybackTime, formatRemainingTime } from './playbackTime'
import { useKeptFocus } from './useKeptFocus'

type Props = { playback: Playback }

const jump = 10

// Progress comes ten times a second: it works out no styles, glides nowhere and paints this box alone.
const seekBar = {
  flex: 1,
  minWidth: 0,
  contain: 'layout',
  willChange: 'transform',
  '& .MuiSlider-root': { display: 'block' },
  '& .MuiSlider-thumb, & .MuiSlider-track': { transition: 'none' },
  '& .times': {
    display: 'flex',
    justifyContent: 'space-between',
    mt: -1,
    typography: 'caption',
    color: 'inherit',
    fontVariantNumeric: 'tabular-nums',
  },
}

const SeekBar = ({ playback }: Props) => (
  <Box sx={seekBar}>
    <Progress playback={playback} />
  </Box>
)

/** While the thumb is held, only the times follow it; the media jumps when it is let go. */
function Progress({ playback }: Props) {
  const { t } = useTranslator('player')
  const [dragged, setDragged] = useState<number>()
  const position = usePlaybackPosition(playback)
  const { duration, seek } = playback
  const value = dragged ?? position
  const end = Number.isFinite(duration) ? duration : 0
  return (
    <>
      <Slider
        aria-label={t('position')}
        aria-valuetext={formatPlaybackTime(value)}
        max={end || 1}
        value={end ? value : 0}
        disabled={!end}
        onChange={(_, seconds) => setDragged(seconds)}
        onChangeCommitted={(_, seconds) => {
          seek(seconds)
          setDragged(undefined)
        }}
      />
      <div className="times">
        <time>{formatPlaybackTime(value)}</time>
        <time>{formatRemainingTime(value, duration)}</time>
      </div>
    </>
  )
}

const buttons = {
  audio: {
    Rewind: IconButton.AudioRewind,
    Play: IconButton.AudioPlay,
    Pause: IconButton.AudioPause,
    Forward: IconButton.AudioForward,
  },
  video: {
    Rewind: IconButton.VideoRewind,
    Play: IconButton.VideoPlay,
    Pause: IconButton.VideoPause,
    Forward: IconButton.VideoForward,
  },
}

function TransportButtons({ playback, kind }: Props & { kind: keyof typeof buttons }) {
  const { t } = useTranslator('player')
  const { playing, position, play, pause, seek } = playback
  const { Rewind, Play, Pause, Forward } = buttons[kind]
  const Toggle = playing ? Pause : Play
  const keepFocus = useKeptFocus()
  return (
    <>
      <Rewind aria-label={t('rewind')} onClick={() => seek(position.read() - jump)} />
      <Toggle
        className="toggle"
        aria-label={t(playing ? 'pause' : 'frame:play')}
        onClick={playing ? pause : play}
        ref={keepFocus}
      />
      <Forward aria-label={t('forward')} onClick={() => seek(position.read() + jump)} />
    </>
  )
}

export const AudioPlayerControls = ({ playback }: Props) => (
  <Box sx={{ width: 1, color: 'text.secondary' }}>
    <SeekBar playback={playback} />
    <Stack
      direction="row"
      spacing={6}
      sx={{
        justifyContent: 'center',
        alignItems: 'center',
        '&& svg': { fontSize: 32, color: 'text.primary' },
        '&& .toggle': { width: 56, height: 56, '& svg': { fontSize: 56 } },
      }}
    >
      <TransportButtons playback={playback} kind="audio" />
    </Stack>
  </Box>
)

export const VideoControls = ({ playback }: Props) => (
  <Stack
    direction="row"
    sx={{
      position: 'absolute',
      left: 20,
      right: 20,
      bottom: `calc(20px + ${safeAreaInsets.safeAreaBottom})`,
      zIndex: 1,
      alignItems: 'center',
      pl: 2,
      pr: 5,
      pb: 1,
      borderRadius: 3,
      bgcolor: 'rgba(40, 40, 40, 0.7)',
      color: 'white',
      '&& button': { width: 40, height: 44, '&:last-of-type': { mr: 4 } },
      '&& button svg': { color: 'white', fontSize: 28 },
    }}
  >
    <TransportButtons playback={playback} kind="video" />
    <SeekBar playback={playback} />
  </Stack>
)
