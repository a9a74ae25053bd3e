import Box from '@mui/material/Box'
import { type KeyboardEvent, type PointerEvent, type ReactNode, useRef } from 'react'
import { type Corner, type CropRect, moveCrop, resizeCrop } from './cropArea'

type Props = {
  /** In per cent of the picture. */
  crop: CropRect
  onChange: (crop: CropRect) => void
  label: string
  /** Shown below the frame. */
  caption?: ReactNode
  /** The picture. */
  children: ReactNode
}

const corners: { corner: Corner; sx: object }[] = [
  { corner: 'nw', sx: { top: -4, left: -4, borderWidth: '4px 0 0 4px', cursor: 'nwse-resize' } },
  { corner: 'ne', sx: { top: -4, right: -4, borderWidth: '4px 4px 0 0', cursor: 'nesw-resize' } },
  { corner: 'sw', sx: { bottom: -4, left: -4, borderWidth: '0 0 4px 4px', cursor: 'nesw-resize' } },
  { corner: 'se', sx: { bottom: -4, right: -4, borderWidth: '0 4px 4px 0', cursor: 'nwse-resize' } },
]

const steps: Partial<Record<string, [x: number, y: number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
}

/** A frame over a picture that is moved as a whole or drawn larger at its corners, keeping its shape. */
export function CropFrame({ crop, onChange, label, caption, children }: Props) {
  const area = useRef<HTMLDivElement>(null)
  const drag = useRef<{ corner?: Corner; crop: CropRect; x: number; y: number }>(undefined)

  const position = ({ clientX, clientY }: PointerEvent) => {
    const { left, top, width, height } = area.current!.getBoundingClientRect()
    return { x: ((clientX - left) / width) * 100, y: ((clientY - top) / height) * 100 }
  }

  function start(event: PointerEvent<HTMLElement>) {
    event.currentTarget.setPointerCapture(event.pointerId)
    const { corner } = (event.target as HTMLElement).dataset
    drag.current = { corner: corner as Corner | undefined, crop, ...position(event) }
  }

  function move(event: PointerEvent) {
    if (!drag.current) return
    const { corner, crop: from, x, y } = drag.current
    const at = position(event)
    onChange(corner ? resizeCrop(from, corner, at.x, at.y) : moveCrop(from, at.x - x, at.y - y))
  }

  function end() {
    drag.current = undefined
  }

  function step(event: KeyboardEvent) {
    const by = steps[event.key]
    if (!by) return
    event.preventDefault()
    onChange(moveCrop(crop, ...by))
  }

  const place = {
    left: `${crop.x}%`,
    top: `${crop.y}%`,
    width: `${crop.width}%`,
    height: `${crop.height}%`,
  }
  return (
    <Box ref={area} sx={{ position: 'relative', display: 'flex' }}>
      {children}
      <Box sx={{ position: 'absolute', inset: 0, overflow: 'hidden' }}>
        <Box style={place} sx={{ position: 'absolute', boxShadow: '0 0 0 100vmax rgba(0, 0, 0, 0.6)' }} />
      </Box>
      <Box
        role="group"
        aria-label={label}
        tabIndex={0}
        onKeyDown={step}
        onPointerDown={start}
        onPointerMove={move}
        onPointerUp={end}
        onPointerCancel={end}
        style={place}
        sx={{
          position: 'absolute',
          boxSizing: 'border-box',
          border: '2px solid white',
          touchAction: 'none',
          cursor: 'move',
        }}
      >
        {corners.map(({ corner, sx }) => (
          <Box
            key={corner}
            data-corner={corner}
            sx={{
              position: 'absolute',
              boxSizing: 'border-box',
              width: 40,
              height: 40,
              border: '0 solid white',
              ...sx,
            }}
          />
        ))}
        {caption && (
          <Box sx={{ position: 'absolute', top: 'calc(100% + 50px)', width: 1, pointerEvents: 'none' }}>
            {caption}
          </Box>
        )}
      </Box>
    </Box>
  )
}
