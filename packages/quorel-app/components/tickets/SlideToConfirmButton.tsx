import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import CircularProgress from '@mui/material/CircularProgress'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { type PointerEvent, type ReactNode, useRef, useState } from 'react'
import { fadeIn } from '#/components/layout/FadingIn'
import { ownGestures } from '#/components/overlays/sheetMotion'

export interface SlideToConfirmButtonProps {
  size?: 'medium' | 'large'
  textOn: string
  textOff: string
  loading?: boolean
  disabled?: boolean
  /** Given, it alone decides on the completed look: with false a slid knob comes back. */
  succeed?: boolean
  /** A rejection sends the knob back. */
  onClick?: () => unknown
  fullWidth?: boolean
  color?: 'primary' | 'secondary' | 'error'
  /** Holds the knob at the end while a question is open. */
  openConfirm?: boolean
  /** For a view that is turned by 180 degrees. */
  reverse?: boolean
}

const sizes = {
  medium: { height: 44, variant: 'subtitle1', iconSize: 20 },
  large: { height: 60, variant: 'h4', iconSize: 28 },
} as const

const inset = 4

/** For a step that a slip of the finger must not start. */
export function SlideToConfirmButton({
  size = 'medium',
  textOn,
  textOff,
  loading,
  disabled,
  succeed,
  onClick,
  fullWidth,
  color = 'primary',
  openConfirm = false,
  reverse = false,
}: SlideToConfirmButtonProps) {
  const { height, variant, iconSize } = sizes[size]
  const side = height - 2 * inset
  const [hasSlid, setSlid] = useState(false)
  const isCompleted = succeed ?? hasSlid
  const isOff = isCompleted || !!disabled || !!loading
  const Icon = isCompleted ? Icons.Check : Icons.Transition

  async function complete() {
    setSlid(true)
    try {
      await onClick?.()
    } catch {
      setSlid(false)
    }
  }

  return (
    <Box
      {...ownGestures}
      data-uncovered
      sx={{
        position: 'relative',
        display: 'grid',
        placeItems: 'center',
        flexShrink: 0,
        width: fullWidth ? 1 : 244,
        height,
        borderRadius: 3,
        bgcolor: isOff ? 'grey.100' : `${color}.main`,
        overflow: 'clip',
        userSelect: 'none',
      }}
    >
      {loading ? (
        <CircularProgress size={iconSize} color={color} />
      ) : (
        <>
          <Typography
            key={String(isCompleted)}
            variant={variant}
            component="span"
            sx={{ color: isOff ? 'text.hint' : 'white', animation: isCompleted ? `${fadeIn} 0.4s` : 'none' }}
          >
            {isCompleted ? textOff : textOn}
          </Typography>
          {/* Turning the view, or switching the button off, ends a drag. */}
          <Knob
            key={`${reverse} ${isOff}`}
            {...{ side, reverse }}
            label={isCompleted ? textOff : textOn}
            isAtEnd={isCompleted || openConfirm}
            disabled={isOff}
            onSlid={complete}
          >
            <Icon sx={{ fontSize: iconSize, color: isOff ? 'grey.500' : `${color}.main` }} />
          </Knob>
        </>
      )}
    </Box>
  )
}

interface KnobProps {
  side: number
  label: string
  reverse: boolean
  isAtEnd: boolean
  disabled: boolean
  onSlid: () => void
  children: ReactNode
}

/** Follows the pointer without drawing anything anew. */
function Knob({ side, label, reverse, isAtEnd, disabled, onSlid, children }: KnobProps) {
  const carriage = useRef<HTMLDivElement>(null)
  const drag = useRef<{ pointerId: number; from: number; travel: number; offset: number }>(undefined)

  function press({ currentTarget, pointerId, clientX, button }: PointerEvent) {
    if (isAtEnd || drag.current || button !== 0) return
    const track = carriage.current!.parentElement!
    drag.current = { pointerId, from: clientX, travel: track.clientWidth - (side - inset), offset: 0 }
    currentTarget.setPointerCapture(pointerId)
  }

  function follow({ pointerId, clientX }: PointerEvent) {
    if (drag.current?.pointerId !== pointerId) return
    const { from, travel } = drag.current
    const offset = Math.min(Math.max(reverse ? from - clientX : clientX - from, 0), travel)
    drag.current.offset = offset
    carriage.current!.style.cssText = `transition: none; transform: translateX(min(${offset}px, 100%))`
    carriage.current!.toggleAttribute('data-moved', offset > 5)
  }

  function release({ pointerId, type }: PointerEvent) {
    if (drag.current?.pointerId !== pointerId) return
    const { offset, travel } = drag.current
    drag.current = undefined
    carriage.current!.style.cssText = ''
    carriage.current!.removeAttribute('data-moved')
    if (type === 'pointerup' && offset > 0.9 * travel) onSlid()
  }

  return (
    // As wide as the knob's way, so that 100 % is its end.
    <Box
      ref={carriage}
      sx={{
        position: 'absolute',
        top: inset,
        left: inset,
        right: side + inset,
        transform: isAtEnd ? 'translateX(100%)' : 'none',
        transition: 'transform 0.15s ease-out',
        willChange: 'transform',
        height: 0,
      }}
    >
      <ButtonBase
        aria-label={label}
        disabled={disabled}
        onPointerDown={press}
        onPointerMove={follow}
        onPointerUp={release}
        onPointerCancel={release}
        // Keyboards and screen readers can't drag; their press has no count of clicks.
        onClick={({ detail }) => detail === 0 && !isAtEnd && onSlid()}
        sx={{
          display: 'flex',
          width: side,
          height: side,
          borderRadius: 2,
          bgcolor: disabled ? 'grey.200' : 'white',
          cursor: 'grab',
          opacity: 1,
          touchAction: 'none',
          '[data-moved] > &': { bgcolor: '#E5ECEF' },
        }}
      >
        {children}
      </ButtonBase>
    </Box>
  )
}
