import Slider from '@mui/material/Slider'
import { memo, useEffect, useRef, useState } from 'react'
import { usePlayback } from '#/components/players/playback'
import { formatShortTime } from '#/components/players/playbackTime'
import { useTranslator } from '#/i18n/useTranslator'

/** For the row around it. */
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
    '& > *': {
      width: 1,
      height: 1,
      ml: '-100%',
      borderRadius: 'inherit',
      bgcolor: 'white',
      willChange: 'translate',
    },
  },
}

export const PostVideoProgress = memo(function PostVideoProgress({
  video,
}: {
  video: HTMLVideoElement | null
}) {
  const { t } = useTranslator('player')
  const { position, duration, seek } = usePlayback(video)
  const end = Number.isFinite(duration) ? duration : 0
  const played = useRef<HTMLDivElement>(null)
  const [seconds, setSeconds] = useState(0)
  const [hasFocus, setFocus] = useState(false)

  // The track is moved by hand. The slider, which is slow to draw, needs more than whole seconds only while in use.
  useEffect(
    () =>
      position.subscribe(() => {
        const now = end && position.read()
        played.current?.style.setProperty('translate', `${(now / (end || 1)) * 100}%`)
        setSeconds(hasFocus ? now : Math.floor(now))
      }),
    [position, end, hasFocus],
  )

  return (
    <>
      <time>
        {formatShortTime(seconds)} / {formatShortTime(end)}
      </time>
      <div className="seekBar">
        <Slider
          aria-label={t('position')}
          aria-valuetext={formatShortTime(seconds)}
          track={false}
          max={end || 1}
          step={0.1}
          value={seconds}
          onChange={(_, wanted) => seek(wanted)}
          onFocus={() => setFocus(true)}
          onBlur={() => setFocus(false)}
        />
        <div className="track">
          <div ref={played} />
        </div>
      </div>
    </>
  )
})
