import Box from '@mui/material/Box'
import { useEffect, useRef, useState } from 'react'
import { Button, type ButtonProps } from '../buttons/Button.ts'
import { layerSx } from '../theme/layerSx.ts'
import { useLongPress } from './useLongPress.ts'

interface LongPressButtonProps extends Omit<ButtonProps, 'onSubmit'> {
  width?: number
  height?: number
  onSubmit: () => Promise<unknown>
}

const stepPerFrame = 6
const ring = 3

/** Clockwise from the middle of the top edge, half a pixel inside the box, with 4 px corners. */
const outlinePath = (width: number, height: number) => {
  const [near, right, bottom] = [0.5, width - 0.5, height - 0.5]
  const curve = 4
  const pull = 1.8
  return [
    `M${width / 2},${near} H${right - curve}`,
    `C${right - pull},${near} ${right},${near + pull} ${right},${near + curve} V${bottom - curve}`,
    `C${right},${bottom - pull} ${right - pull},${bottom} ${right - curve},${bottom} H${near + curve}`,
    `C${near + pull},${bottom} ${near},${bottom - pull} ${near},${bottom - curve} V${near + curve}`,
    `C${near},${near + pull} ${near + pull},${near} ${near + curve},${near} Z`,
  ].join(' ')
}

/** Its straight edges and four quarter circles, with a little to spare. */
const outlineLength = (width: number, height: number) => 2 * (width + height - 18) + 8 * Math.PI + 2

export function LongPressButton({
  children,
  sx,
  width = 244,
  height = 44,
  onSubmit,
  disabled,
  ...props
}: LongPressButtonProps) {
  const [pressed, setPressed] = useState(false)
  const [loading, setLoading] = useState(false)
  const progress = useRef<SVGPathElement>(null)
  const frame = useRef(0)
  const submitting = useRef(false)

  // What is on screen when the outline closes is what gets sent.
  const latest = useRef({ onSubmit, disabled })
  useEffect(() => {
    latest.current = { onSubmit, disabled }
  })

  const hideProgress = () => {
    cancelAnimationFrame(frame.current)
    progress.current?.style.setProperty('stroke', 'transparent')
  }

  const submit = async () => {
    submitting.current = true
    setLoading(true)
    try {
      await latest.current.onSubmit()
    } finally {
      submitting.current = false
      setLoading(false)
      hideProgress()
    }
  }

  const endHold = () => {
    setPressed(false)
    hideProgress()
  }

  const startHold = () => {
    const path = progress.current
    if (!path || submitting.current || latest.current.disabled) return
    setPressed(true)

    const length = outlineLength(width, height)
    let offset = length
    let completed = false
    path.style.stroke = 'currentColor'
    path.style.strokeDasharray = `${length} ${length}`
    path.style.strokeDashoffset = `${offset}`

    const draw = () => {
      if (latest.current.disabled) return endHold()
      offset -= stepPerFrame
      path.style.strokeDashoffset = `${offset}`
      frame.current = requestAnimationFrame(draw)
      if (offset >= 0 || completed) return
      completed = true
      setPressed(false)
      void submit()
    }
    frame.current = requestAnimationFrame(draw)
  }

  useEffect(() => () => cancelAnimationFrame(frame.current), [])

  const press = useLongPress(startHold, endHold)
  const inset = pressed ? ring : 0

  return (
    <Box sx={{ position: 'relative', width, height, color: 'text.primary' }}>
      <Box
        component="svg"
        aria-hidden
        viewBox={`0 0 ${width} ${height}`}
        preserveAspectRatio="none"
        sx={{ position: 'absolute', inset: 0, width: '100%', height: '100%', fill: 'none', strokeWidth: 2 }}
      >
        <Box
          component="path"
          d={outlinePath(width, height)}
          stroke="currentColor"
          sx={{ color: 'grey.100' }}
        />
        <path ref={progress} d={outlinePath(width, height)} stroke="transparent" />
      </Box>
      <Button
        {...props}
        {...press}
        disabled={disabled}
        loading={loading}
        onContextMenu={(event) => event.preventDefault()}
        sx={layerSx(
          {
            width: width - 2 * inset,
            height: height - 2 * inset,
            m: `${inset}px`,
            p: 0,
            borderRadius: '4px',
            transition: 'width 200ms, height 200ms, margin 200ms',
            userSelect: 'none',
            WebkitTouchCallout: 'none',
            touchAction: 'manipulation',
          },
          sx,
        )}
      >
        {children}
      </Button>
    </Box>
  )
}
