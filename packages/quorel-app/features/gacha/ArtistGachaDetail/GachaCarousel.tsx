import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Fade, IconButton } from 'quorel-ui'
import { memo, useEffect, useState } from 'react'
import { Swiper, type SwiperClass, SwiperSlide } from 'swiper/react'
import 'swiper/css'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import type { Gacha } from './useGachaDraw'

export const slideHeight = styleMixins.bgImageHeight(3 / 4)

const chevron = {
  position: 'absolute',
  top: '50%',
  zIndex: 1,
  transform: 'translateY(-50%)',
  '&& svg': { color: 'white', fontSize: 52, filter: 'drop-shadow(0 0 4px rgba(0,0,0,0.4))' },
}

interface Props {
  gachas: readonly Gacha[]
  index: number
  onAfterChange: (index: number) => void
}

export function GachaCarousel({ gachas, index, onAfterChange }: Props) {
  const { t } = useTranslator('frame')
  const [swiper, setSwiper] = useState<SwiperClass>()
  useEffect(() => {
    if (swiper && !swiper.destroyed && swiper.activeIndex !== index) swiper.slideTo(index)
  }, [swiper, index])

  return (
    <Fade in sx={{ position: 'relative', bgcolor: 'grey.100' }}>
      <Swiper
        // When a gacha joins or leaves the list, the slides move under the index.
        key={gachas.map(({ id }) => id).join()}
        initialSlide={index}
        centeredSlides
        allowTouchMove={gachas.length > 1}
        onSwiper={setSwiper}
        onSlideChange={({ activeIndex }) => onAfterChange(activeIndex)}
      >
        {gachas.map((gacha, place) => (
          <SwiperSlide key={gacha.id} aria-hidden={place !== index}>
            <Slide gacha={gacha} isNear={Math.abs(place - index) <= 1} />
          </SwiperSlide>
        ))}
      </Swiper>
      {index > 0 && (
        <IconButton.Prev
          size="large"
          aria-label={t('previousImage')}
          onClick={() => onAfterChange(index - 1)}
          sx={{ ...chevron, left: 4 }}
        />
      )}
      {index < gachas.length - 1 && (
        <IconButton.Next
          size="large"
          aria-label={t('nextImage')}
          onClick={() => onAfterChange(index + 1)}
          sx={{ ...chevron, right: 4 }}
        />
      )}
    </Fade>
  )
}

const Slide = memo(function Slide({ gacha, isNear }: { gacha: Gacha; isNear: boolean }) {
  const { t } = useTranslator('gachaDetail')
  const src = gacha.thumbnail?.mediumUri
  return (
    <Box sx={{ ...slideHeight, '& img': { display: 'block', width: 1, height: 1, objectFit: 'cover' } }}>
      {src && <img src={src} alt={gacha.name ?? ''} loading={isNear ? 'eager' : 'lazy'} draggable={false} />}
      {gacha.isSoldOut && (
        <Typography
          variant="subtitle1"
          component="span"
          sx={{
            position: 'absolute',
            top: 8,
            right: 8,
            px: 3,
            py: 1,
            borderRadius: 1,
            color: 'common.white',
            bgcolor: 'error.main',
          }}
        >
          {t('soldOutLabel')}
        </Typography>
      )}
    </Box>
  )
})
