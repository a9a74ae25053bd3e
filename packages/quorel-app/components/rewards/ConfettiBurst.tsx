import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import type { CreateTypes } from 'canvas-confetti'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'

export type ConfettiHandle = { start: () => void }

const particles = { startVelocity: 30, spread: 360, ticks: 60, zIndex: 0, particleCount: 150 }

/** A clear layer over its container: a second after `start`, confetti flies from its left and right third. */
export function ConfettiBurst({ ref, sx }: { ref?: Ref<ConfettiHandle>; sx?: SxProps<Theme> }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const cannon = useRef<CreateTypes>(undefined)
  const timers = useRef<ReturnType<typeof setTimeout>[]>([])

  async function fire(library: Promise<{ create: typeof import('canvas-confetti').create } | undefined>) {
    const confetti = await library
    if (!confetti || !canvas.current) return
    cannon.current ??= confetti.create(canvas.current, { resize: true, disableForReducedMotion: true })
    for (const left of [0.1, 0.7])
      cannon.current({ ...particles, origin: { x: left + Math.random() * 0.2, y: Math.random() - 0.2 } })
  }

  useImperativeHandle(ref, () => ({
    start() {
      // Nothing is lost when the confetti doesn't arrive.
      const library = import('canvas-confetti').then((module) => module.default).catch(() => undefined)
      timers.current.push(setTimeout(fire, 1000, library))
    },
  }))

  useEffect(
    () => () => {
      for (const timer of timers.current.splice(0)) clearTimeout(timer)
      cannon.current?.reset()
    },
    [],
  )

  return (
    <Box
      ref={canvas}
      component="canvas"
      aria-hidden
      sx={layerSx(
        { position: 'absolute', inset: 0, width: 1, height: 1, pointerEvents: 'none', outline: 'none' },
        sx,
      )}
    />
  )
}
