import { act, cleanup, fireEvent, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { LastPart } from './LastPart'

let comeNear: () => void

beforeEach(() => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(callback: (entries: object[]) => void) {
        comeNear = () => callback([{ isIntersecting: true }])
      }
      observe() {}
      disconnect() {}
    },
  )
})
afterEach(() => {
  cleanup()
  vi.unstubAllGlobals()
})

const draw = (threads?: string) => (
  <LastPart>
    {threads && <p>{threads}</p>}
    <p>missions</p>
    <p>gachas</p>
  </LastPart>
)

test('the end of a page is drawn as the user comes near it, and loses nothing to a row that joins later', () => {
  const { container, rerender } = render(draw())
  const seen: string[] = []
  for (const _ of [1, 2]) {
    seen.push(container.textContent)
    act(comeNear)
  }
  expect(seen).toEqual(['', 'missions'])
  rerender(draw('threads '))
  expect(container.textContent).toBe('threads missionsgachas')
})

test.each(['beforeprint', 'blur'])(
  'all of it is there for what the browser does with the page: %s',
  (event) => {
    const { container } = render(draw())
    fireEvent(window, new Event(event))
    expect(container.textContent).toBe('missionsgachas')
  },
)
