import Box from '@mui/material/Box'
import {
  type MouseEvent,
  type ReactNode,
  startTransition,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import Swiper from 'swiper'
import 'swiper/css'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { darkBackground, readerColumn } from '../ReaderFrame'
import { useIsZoomed } from '../useIsZoomed'

export type PageSize = { width: number; height: number }

interface Props {
  slideCount: number
  index: number
  isRightToLeft: boolean
  /** How many slides on either side are drawn ahead. */
  reach: number
  /** A page says `aria-busy` until it has something to show. */
  renderSlide: (index: number, size: PageSize) => ReactNode
  onSwipe: (index: number) => void
  /** With the tap's share of the carousel's width, from the left; beside the carousel it is below 0 or above 1. */
  onTap: (share: number) => void
}

const longestWaitForPage = 250

export function PageCarousel({
  slideCount,
  index,
  isRightToLeft,
  reach,
  renderSlide,
  onSwipe,
  onTap,
}: Props) {
  const host = useRef<HTMLDivElement>(null)
  const [swiper, setSwiper] = useState<Swiper>()
  const [size, setSize] = useState<PageSize>()
  const [resting, setResting] = useState(index)
  const { isZoomed, touchAction } = useIsZoomed()

  const wanted = useEffectEvent(() => index)
  const onSlideChange = useEffectEvent(
    ({ activeIndex }: Swiper) => activeIndex !== index && startTransition(() => onSwipe(activeIndex)),
  )
  useLayoutEffect(() => {
    const measure = ({ width, height }: Swiper) => setSize({ width, height })
    const created = new Swiper(host.current!, {
      initialSlide: wanted(),
      speed: 250,
      on: {
        init: measure,
        resize: measure,
        slideChange: (moved) => onSlideChange(moved),
        transitionEnd: ({ activeIndex }) => startTransition(() => setResting(activeIndex)),
      },
    })
    setSwiper(created)
    return () => void created.destroy()
  }, [])

  useLayoutEffect(() => {
    if (swiper?.slides && swiper.slides.length !== slideCount) swiper.update()
  }, [swiper, slideCount])

  useEffect(() => {
    if (!swiper?.slides || swiper.activeIndex === index) return
    if (Math.abs(swiper.activeIndex - index) <= reach) return void swiper.slideTo(index)
    // The pages in between aren't drawn: the old one stays until the new one can take its place at once.
    const deadline = performance.now() + longestWaitForPage
    let frame = requestAnimationFrame(function jump() {
      const isBusy = swiper.slides[index]?.querySelector('[aria-busy="true"]')
      if (isBusy && performance.now() < deadline) frame = requestAnimationFrame(jump)
      else swiper.slideTo(index, 0)
    })
    return () => cancelAnimationFrame(frame)
  }, [swiper, index, reach])

  function onClick({ target, clientX, defaultPrevented }: MouseEvent) {
    // The carousel prevents the click that ends a drag.
    if (defaultPrevented || (target as Element).closest('button, a')) return
    const { left, width } = host.current!.getBoundingClientRect()
    if (width) onTap((clientX - left) / width)
  }

  const allowSwipe = (isAllowed: boolean) => {
    if (swiper) swiper.allowTouchMove = isAllowed && !isZoomed
  }

  return (
    <Box
      onClick={onClick}
      onPointerDownCapture={({ isPrimary }) => allowSwipe(isPrimary)}
      sx={{
        height: 1,
        pt: safeAreaInsets.safeAreaTop,
        pb: safeAreaInsets.safeAreaBottom,
        '& .swiper': { ...readerColumn, height: 1, bgcolor: darkBackground, touchAction },
        // The library would give each of hundreds of slides a layer of its own.
        '& .swiper .swiper-slide': { transform: 'none', position: 'static' },
      }}
    >
      <div ref={host} className="swiper" dir={isRightToLeft ? 'rtl' : 'ltr'}>
        <div className="swiper-wrapper">
          {Array.from({ length: slideCount }, (_, slide) => (
            <div key={slide} className="swiper-slide" dir="ltr" aria-hidden={slide !== index}>
              {size && (Math.abs(slide - index) <= reach || slide === resting) && renderSlide(slide, size)}
            </div>
          ))}
        </div>
      </div>
    </Box>
  )
}
