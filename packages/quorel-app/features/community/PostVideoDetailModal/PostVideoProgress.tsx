import Slider from '@mui/material/Slider'
import { memo, useState } from 'react'
import { usePlayback, usePlaybackPosition } from '#/components/players/playback'
import { formatShortTime } from '#/components/players/playbackTime'
import { useTranslator } from '#/i18n/useTranslator'

/** For the row around it: progress comes ten times a second, too often to work out styles. */
export const progressStyles = {
  '& time': { flexShrink: 0, typography: 'caption', color: 'inherit', fontVariantNumeric: 'tabular-nums' },
  '& .seekBar': { position: 'relative', flex: 1, display: 'flex', alignItems: 'center' },
  '& .MuiSlider-root': { height: 5, color: 'white' },
  '& .MuiSlider-rail': { bgcolor: '#4d4d4d', opacity: 1 },
  // The thumb holds the keyboard's focus, and shows for that alone.
  '& .MuiSlider-thumb': { transition: 'none', '&:not(.Mui-focusVisible)': { opacity: 0 } },
  '& .track': {
    position: 'absolute',
    width: 1,
    height: 5,
    borderRadius: '3px',
    overflow: 'hidden',
    pointerEvents: 'none',
    '& > *': { height: 1, borderRadius: 'inherit', bgcolor: 'white', willChange: 'translate' },
  },
}

export const PostVideoProgress = memo(function PostVideoProgress({
  video,
}: {
  video: HTMLVideoElement | null
}) {
  const playback = usePlayback(video)
  const position = usePlaybackPosition(playback)
  const end = Number.isFinite(playback.duration) ? playback.duration : 0
  const [hasFocus, setFocus] = useState(false)
  // The track moves by itself. The slider, which is slow to draw, needs more than whole seconds only while in use.
  const value = hasFocus ? position : Math.floor(position)
  return (
    <>
      <time>
        {formatShortTime(position)} / {formatShortTime(end)}
      </time>
      <div className="seekBar">
        <SeekSlider value={end && value} end={end} onSeek={playback.seek} onFocusChange={setFocus} />
        <div className="track">
          <div style={{ translate: `${(end && (position / end) * 100) - 100}%` }} />
        </div>
      </div>
    </>
  )
})

interface SeekSliderProps {
  value: number
  end: number
  onSeek: (seconds: number) => void
  onFocusChange: (hasFocus: boolean) => void
}

const SeekSlider = memo(function SeekSlider({ value, end, onSeek, onFocusChange }: SeekSliderProps) {
  const { t } = useTranslator('player')
  return (
    <Slider
      aria-label={t('position')}
      aria-valuetext={formatShortTime(value)}
      track={false}
      max={end || 1}
      step={0.1}
      value={value}
      onChange={(_, seconds) => onSeek(seconds)}
      onFocus={() => onFocusChange(true)}
      onBlur={() => onFocusChange(false)}
    />
  )
})
