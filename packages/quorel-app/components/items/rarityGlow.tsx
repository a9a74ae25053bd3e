import Box from '@mui/material/Box'
import { keyframes } from '@mui/material/styles'

type Glow = { boxShadow?: string; background?: string; filter?: string }

const halo = (rgb: string) => (blur: number) => ({ boxShadow: `0 0 ${blur}px rgba(${rgb}, 0.8)` })

const angles = [0, 52.78, 130.75, 179.44, 235.82, 307.67, 360]

const ring = (colorAt: (step: number) => string) => () => ({
  background: `conic-gradient(from 90deg at 50% 50%, ${angles.map((angle, step) => `${colorAt(step)} ${angle}deg`).join(', ')})`,
  filter: 'blur(10px)',
})

const rainbow = [
  '255, 7, 147',
  '255, 0, 9',
  '255, 132, 0',
  '255, 224, 0',
  '113, 255, 12',
  '0, 203, 255',
  '154, 36, 255',
]

const glows: Partial<Record<string, (blur: number) => Glow>> = {
  common: () => ({ boxShadow: 'none' }),
  rare: halo('255, 139, 3'),
  superrare: halo('255, 15, 0'),
  ultrarare: ring((step) => `rgba(${rainbow[step]}, 0.7)`),
  limited: ring((step) => (step % 2 ? '#EB00FF' : '#5100FF')),
}

/** For an element of the card's shape that lies behind it. */
export const rarityGlowStyle = (rarityId?: string | null, blur = 20): Glow =>
  glows[rarityId || 'common']?.(blur) ?? {}

const frame = { position: 'absolute', width: 72, height: 115, borderRadius: 1 } as const

const white = (boxShadow: string) => ({ boxShadow, backgroundColor: 'white', zIndex: 10 })

const flash = {
  '0%': white('inset 0 0 120px whitesmoke, 0 0 200px white'),
  '30%': white('inset 0 0 80px whitesmoke, 0 0 80px white'),
  '60%': white('none'),
}

const strongFlash = {
  '0%': white('inset 0 0 200px 200px whitesmoke, 0 0 200px white'),
  '15%': white('inset 0 0 80px 80px whitesmoke, 0 0 80px white'),
  '50%, 90%': white('0 0 80px 1000px white'),
  '91%': { boxShadow: 'none' },
}

export const GrowLightFrame = ({ emphasisRarityId }: { emphasisRarityId?: string | null }) => (
  <Box id="grow-light-frame" sx={{ ...frame, ...rarityGlowStyle(emphasisRarityId) }} />
)

export interface FlashingFrameProps {
  flipped?: boolean
  emphasisRarityId?: string | null
  /** In milliseconds. */
  animationTime: number
}

function FlashingFrame({
  id,
  steps,
  flipped,
  emphasisRarityId,
  animationTime,
}: FlashingFrameProps & { id: string; steps: Record<string, Glow> }) {
  const run = keyframes({ ...steps, '100%': rarityGlowStyle(emphasisRarityId) })
  return (
    <Box
      id={id}
      sx={{
        ...frame,
        willChange: 'box-shadow, background-color, z-index',
        backfaceVisibility: 'hidden',
        animation: flipped ? `${run} ${animationTime}ms ease both` : 'none',
      }}
    />
  )
}

/** Flashes white when the card is turned, and settles into the rarity's glow. */
export const GrowLightWrapper = (props: FlashingFrameProps) => (
  <FlashingFrame id="grow-light-wrapper" steps={flash} {...props} />
)

/** Likewise, but the flash fills the screen. */
export const RareGrowLightFrame = (props: FlashingFrameProps) => (
  <FlashingFrame id="rare-grow-Light-frame" steps={strongFlash} {...props} />
)
