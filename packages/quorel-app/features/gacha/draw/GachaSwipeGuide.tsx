import Box from '@mui/material/Box'
import { keyframes } from '@mui/material/styles'
import { SwipeGuide } from 'quorel-ui'
import { type PointerEvent, useEffect, useRef, useState } from 'react'
import { fadeIn } from '#/components/layout/FadingIn'
import { isMobileUserAgent } from '#/shell/theme/AppThemeRoot'

const shortestSwipe = 120

const shift = (x: number, y: number) => ({ transform: `translate(${x}px, ${y}px)` })
const wave = keyframes({
  '0%': { ...shift(0, 0), opacity: 0 },
  '10%': shift(0, 0),
  '15%': { opacity: 1 },
  '20%': { ...shift(-25, -25), opacity: 1 },
  '25%': { ...shift(-30, -28), opacity: 1 },
  '30%': { ...shift(-30, -30), opacity: 1 },
  '50%': shift(130, -40),
  '60%': { ...shift(130, -40), opacity: 0.5 },
  '75%, 100%': { ...shift(130, -40), opacity: 0 },
})

/** Asks for a swipe to the right, which starts the reward video. */
export function GachaSwipeGuide({ onPlay }: { onPlay: () => void }) {
  const [isShown, setIsShown] = useState(false)
  const start = useRef<{ x: number; y: number }>(undefined)
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), 500)
    return () => clearTimeout(timer)
  }, [])
  if (!isShown) return null

  function press(event: PointerEvent) {
    if (event.pointerType === 'mouse' && isMobileUserAgent()) return
    event.currentTarget.setPointerCapture(event.pointerId)
    start.current = { x: event.clientX, y: event.clientY }
  }

  function release({ clientX, clientY }: PointerEvent) {
    const from = start.current
    start.current = undefined
    if (from && clientX - from.x >= Math.max(shortestSwipe, Math.abs(clientY - from.y))) onPlay()
  }

  return (
    <Box
      className="swipeArea"
      onPointerDown={press}
      onPointerUp={release}
      sx={{
        position: 'absolute',
        inset: '80px 7.5%',
        display: 'grid',
        placeItems: 'center',
        cursor: 'grab',
        touchAction: 'none',
        userSelect: 'none',
        animation: `${fadeIn} 300ms`,
      }}
    >
      <Box sx={{ position: 'relative', left: -70, top: 16, animation: `${wave} 2s linear infinite` }}>
        <SwipeGuide />
      </Box>
    </Box>
  )
}
