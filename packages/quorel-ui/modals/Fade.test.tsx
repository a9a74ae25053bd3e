import { render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { Fade } from './Fade.tsx'

let notice: (entries: object[]) => void
vi.stubGlobal(
  'IntersectionObserver',
  class {
    constructor(callback: typeof notice) {
      notice = callback
    }
    observe() {}
    unobserve() {}
  },
)

test.each([
  { what: 'What is in view as the page opens', height: 300, moved: 0, fades: false },
  { what: 'What is scrolled to slowly', height: 10, moved: 12, fades: true },
  { what: 'What is flung past', height: 10, moved: 60, fades: false },
])('$what fades in: $fades', async ({ what, height, moved, fades }) => {
  render(<Fade>{what}</Fade>)
  const target = screen.getByText(what)
  const boundingClientRect = { x: 0, y: 0 }
  notice([{ target, isIntersecting: true, intersectionRect: { width: 350, height }, boundingClientRect }])
  target.getBoundingClientRect = () => new DOMRect(0, -moved, 350, 300)
  await new Promise(requestAnimationFrame)
  expect(getComputedStyle(target).animation.includes('600ms')).toBe(fades)
})
