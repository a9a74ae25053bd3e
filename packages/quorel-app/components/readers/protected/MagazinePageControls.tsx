import Box from '@mui/material/Box'
import { alpha } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { type PointerEvent, useRef } from 'react'
import { MagazineDirection } from '#/api/enumerations/items'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { isMobileUserAgent } from '#/shell/theme/AppThemeRoot'
import { PageSlider } from '../pages/PageSlider'
import { useReaderControls } from '../pages/useReaderControls'
import { SwipeDirectionGuide } from '../SwipeDirectionGuide'
import { useIsZoomed } from '../useIsZoomed'

interface Props {
  currentPage: number
  totalPage: number
  isLastPage: boolean
  onPrev: () => void
  onNext: () => void
  onJump: (page: number) => void
  onClose: () => void
}

export function MagazinePageControls({
  currentPage,
  totalPage,
  isLastPage,
  onPrev,
  onNext,
  onJump,
  onClose,
}: Props) {
  const controls = useReaderControls({ isReady: true, startsWithControls: true })
  const { touchAction } = useIsZoomed()
  const page = isLastPage ? totalPage : currentPage

  const turn = (move: () => void) => {
    controls.hideGuide()
    move()
  }
  const jump = (index: number) => turn(() => onJump(index + 1))
  const gestures = useGestures({
    onSwipeLeft: () => isLastPage || turn(onNext),
    onSwipeRight: () => currentPage > 1 && turn(onPrev),
    onTap: controls.toggle,
  })

  return (
    <>
      <Box {...gestures} sx={{ position: 'fixed', inset: 0, touchAction }} />
      <SwipeDirectionGuide open={controls.hasGuide} direction={MagazineDirection.Left} />
      {controls.hasBars && (
        <>
          <CloseButton onClose={onClose} />
          <Box
            sx={{
              position: 'absolute',
              inset: `auto 0 ${safeAreaInsets.safeAreaBottom}`,
              display: 'flex',
              alignItems: 'center',
              gap: 5,
              height: 100,
              px: 6,
              bgcolor: ({ palette }) => alpha(palette.background.default, 0.7),
            }}
          >
            <Typography sx={{ flex: 'none', minWidth: 64, fontVariantNumeric: 'tabular-nums' }}>
              {page} / {totalPage}
            </Typography>
            <PageSlider index={page - 1} total={totalPage} onDrag={jump} onDrop={jump} />
          </Box>
        </>
      )}
    </>
  )
}

export function CloseButton({ onClose }: Pick<Props, 'onClose'>) {
  const { t } = useTranslator('frame')
  return (
    <IconButton.Close
      aria-label={t('close')}
      onClick={onClose}
      bgcolor="grey.50"
      sx={{
        position: 'absolute',
        top: `calc(20px + ${safeAreaInsets.safeAreaTop})`,
        left: 20,
      }}
    />
  )
}

const shortestSwipe = 10

function useGestures({
  onSwipeLeft,
  onSwipeRight,
  onTap,
}: Record<'onSwipeLeft' | 'onSwipeRight' | 'onTap', () => void>) {
  const start = useRef<{ x: number; y: number }>(undefined)
  return {
    onPointerDown({ isPrimary, button, clientX, clientY, pointerId, currentTarget }: PointerEvent) {
      // A second finger makes it a pinch.
      start.current = isPrimary && button === 0 ? { x: clientX, y: clientY } : undefined
      currentTarget.setPointerCapture(pointerId)
    },
    onPointerUp({ clientX, clientY, pointerType }: PointerEvent) {
      if (!start.current) return
      const [across, down] = [clientX - start.current.x, clientY - start.current.y]
      start.current = undefined
      if (Math.hypot(across, down) < shortestSwipe) return onTap()
      if (Math.abs(across) < Math.abs(down) || (pointerType === 'mouse' && isMobileUserAgent())) return
      if (across < 0) onSwipeLeft()
      else onSwipeRight()
    },
  }
}
