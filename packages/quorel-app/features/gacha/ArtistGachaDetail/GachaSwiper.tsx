import { useLayoutEffect, useRef, useState } from 'react'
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
  // Only swipes are reported: the address may be further on than the slide that it has asked for.
  const isCatchingUp = useRef(false)
  // Any later, and the next swipe could be taken back.
  useLayoutEffect(() => {
    if (!swiper || swiper.destroyed || swiper.activeIndex === index) return
    isCatchingUp.current = true
    swiper.slideTo(index)
    isCatchingUp.current = false
  }, [swiper, index])

  return (
    <Swiper
      // When a gacha joins or leaves the list, the slides move under the index.
      key={gachas.map(({ id }) => id).join()}
      initialSlide={index}
      runCallbacksOnInit={false}
      centeredSlides
      allowTouchMove={gachas.length > 1}
      onSwiper={setSwiper}
      onSlideChange={({ activeIndex }) => isCatchingUp.current || onAfterChange(activeIndex)}
    >
      {gachas.map((gacha, place) => (
        <SwiperSlide key={gacha.id} aria-hidden={place !== index}>
          <GachaSlide gacha={gacha} isNear={Math.abs(place - index) <= 1} />
        </SwiperSlide>
      ))}
    </Swiper>
  )
}
