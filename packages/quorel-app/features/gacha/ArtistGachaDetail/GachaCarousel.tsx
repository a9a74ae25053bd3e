import { Fade, IconButton } from 'quorel-ui'
import { Suspense } from 'react'
import { onDemand } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { GachaSlide } from './GachaSlide'
import type { CarouselProps } from './GachaSwiper'

// The page doesn't wait for the library: until it is there, the slide stands alone.
const GachaSwiper = onDemand(() => import('./GachaSwiper'))

const chevron = {
  position: 'absolute',
  top: '50%',
  zIndex: 1,
  transform: 'translateY(-50%)',
  '&& svg': { color: 'white', fontSize: 52, filter: 'drop-shadow(0 0 4px rgba(0,0,0,0.4))' },
}

// Made anew, a button would bring its styles in the middle of a slide.
const unseen = { visibility: 'hidden' } as const

export function GachaCarousel({ onStep, ...props }: CarouselProps & { onStep: (by: number) => void }) {
  const { gachas, index } = props
  const { t } = useTranslator('frame')
  return (
    <Fade in sx={{ position: 'relative', bgcolor: 'grey.100' }}>
      <Suspense fallback={<GachaSlide gacha={gachas[index]!} isNear />}>
        <GachaSwiper {...props} />
      </Suspense>
      <IconButton.ChevronLeft
        size="large"
        aria-label={t('previousImage')}
        onClick={() => onStep(-1)}
        sx={{ ...chevron, left: 4 }}
        style={index > 0 ? undefined : unseen}
      />
      <IconButton.ChevronRight
        size="large"
        aria-label={t('nextImage')}
        onClick={() => onStep(1)}
        sx={{ ...chevron, right: 4 }}
        style={index < gachas.length - 1 ? undefined : unseen}
      />
    </Fade>
  )
}
