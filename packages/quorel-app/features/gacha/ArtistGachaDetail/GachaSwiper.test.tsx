import { cleanup, render } from '@testing-library/react'
import type { SwiperClass } from 'swiper/react'
import { afterEach, expect, test, vi } from 'vitest'
import GachaSwiper from './GachaSwiper'
import type { Gacha } from './useGachaDraw'

afterEach(() => {
  cleanup()
  vi.restoreAllMocks()
})

const gachas = ['a', 'b', 'c', 'd'].map((id) => ({ id }) as Gacha)

// The address may be further on by then, and a report would take the user's step back.
test('the carousel reports swipes, not the slides that it was given', () => {
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(390)
  const onAfterChange = vi.fn()
  const { container, rerender } = render(<GachaSwiper {...{ gachas, onAfterChange }} index={1} />)
  rerender(<GachaSwiper {...{ gachas, onAfterChange }} index={2} />)
  const { swiper } = container.querySelector<Element & { swiper: SwiperClass }>('.swiper')!
  expect(swiper.activeIndex).toBe(2)

  swiper.slideTo(3)
  expect(onAfterChange.mock.calls).toEqual([[3]])
})
