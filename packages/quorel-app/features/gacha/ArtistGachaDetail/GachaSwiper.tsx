import { useLayoutEffect, useState } from 'react'
import { Swiper, type SwiperClass, SwiperSlide } from 'swiper/react'
import 'swiper/css'
import { GachaSlide } from './GachaSlide'
import type { Gacha } from './useGachaDraw'

export interface CarouselProps {
  gachas: readonly Gacha[]
  index: number
  onAfterChange: (index: number) => void
}

export default function GachaSwiper({ gachas, index, onAfterChange }: CarouselProps) {
  const [swiper, setSwiper] = useState<SwiperClass>()
  // Any later, and the next swipe could be taken back.
  useLayoutEffect(() => {
    if (swiper && !swiper.destroyed && swiper.activeIndex !== index) swiper.slideTo(index)
  }, [swiper, index])

  return (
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
          <GachaSlide gacha={gacha} isNear={Math.abs(place - index) <= 1} />
        </SwiperSlide>
      ))}
    </Swiper>
  )
}
