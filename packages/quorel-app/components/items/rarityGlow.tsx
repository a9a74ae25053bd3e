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

const frame = { position: 'absolute', width: 72, height: 115, borderRadius: '4px' } as const

export const GrowLightFrame = ({ emphasisRarityId }: { emphasisRarityId?: string | null }) => (
  <div id="grow-light-frame" style={{ ...frame, ...rarityGlowStyle(emphasisRarityId) }} />
)

// Shadows are painted once and only faded or scaled: a moving shadow is painted anew in every frame.
const settle = keyframes({ '0%, 60%': { opacity: 0 } })

const flash = {
  steps: keyframes({
    '0%': { opacity: 1, transform: 'scale(1.15)' },
    '50%': { opacity: 1, transform: 'none' },
  }),
  look: { bgcolor: 'white', boxShadow: '0 0 60px 12px white' },
}

const burst = {
  steps: keyframes({
    '0%': { opacity: 1, transform: 'scale(1.3)' },
    '15%': { opacity: 1, transform: 'scale(1)' },
    '50%, 90%': { opacity: 1, transform: 'scale(18)' },
    '100%': { transform: 'scale(18)' },
  }),
  look: { bgcolor: 'white', boxShadow: '0 0 40px 16px white' },
}

interface FlashingFrameProps {
  flipped?: boolean
  emphasisRarityId?: string | null
  /** In milliseconds. */
  animationTime: number
}

function FlashingFrame(props: FlashingFrameProps & { id: string; light: typeof flash }) {
  const { id, light, flipped, emphasisRarityId, animationTime } = props
  if (!flipped) return null
  const run = (steps: string) => ({ animation: `${steps} ${animationTime}ms ease` })
  return (
    <>
      <Box id={id} sx={{ ...frame, ...rarityGlowStyle(emphasisRarityId), ...run(settle) }} />
      <Box
        sx={{ ...frame, ...light.look, zIndex: 10, opacity: 0, pointerEvents: 'none', ...run(light.steps) }}
      />
    </>
  )
}

/** Flashes white when the card is turned, and settles into the rarity's glow. */
export const GrowLightWrapper = (props: FlashingFrameProps) => (
  <FlashingFrame id="grow-light-wrapper" light={flash} {...props} />
)

/** Likewise, but the flash fills the screen. */
export const RareGrowLightFrame = (props: FlashingFrameProps) => (
  <FlashingFrame id="rare-grow-Light-frame" light={burst} {...props} />
)
