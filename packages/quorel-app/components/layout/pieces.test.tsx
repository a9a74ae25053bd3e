import { act, cleanup, fireEvent, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { LowerParts } from './LowerParts'

let reach: () => void

beforeEach(() => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(private readonly callback: (entries: object[]) => void) {}
      observe() {
        reach = () => this.callback([{ isIntersecting: true }])
      }
      disconnect() {}
    },
  )
})
afterEach(() => {
  cleanup()
  fireEvent.focus(window)
  vi.unstubAllGlobals()
})

const parts = (
  <LowerParts>
    <p>threads</p>
    <p>gachas</p>
  </LowerParts>
)
const settle = (duration = 400) => act(() => new Promise((resolve) => setTimeout(resolve, duration)))

test('what lies below is drawn piece by piece, but never under a finger', async () => {
  const { container } = render(parts)
  fireEvent.touchStart(container, { touches: [{}] })
  await settle()
  expect(container.textContent).toBe('')
  fireEvent.touchEnd(container, { touches: [] })
  await vi.waitFor(() => expect(container.textContent).toBe('threadsgachas'))
})

test('a row draws what a phone shows and one more, the next as it is moved, and no card twice', async () => {
  vi.stubGlobal('innerWidth', 390)
  const draw = vi.fn((item: string) => <p key={item}>{item}</p>)
  const { container } = render(<HomeListSection items={[...'abcdefgh']} renderItem={draw} />)
  expect(container.textContent).toBe('abc')
  await act(async () => reach())
  expect(container.textContent).toBe('abcd')
  expect(draw).toHaveBeenCalledTimes(4)
})

test.each([
  ['a print', new Event('beforeprint')],
  ["the browser's search", new Event('blur')],
  ['the keyboard', new KeyboardEvent('keydown', { key: 'Tab' })],
])('%s finds all of a page and of its rows', (_, event) => {
  const { container } = render(
    <LowerParts>
      <HomeListSection items={[...'abcdefgh']} renderItem={(item) => item} />
      <div>{parts}</div>
    </LowerParts>,
  )
  fireEvent(window, event)
  expect(container.textContent).toBe('abcdefghthreadsgachas')
})

test("a row that comes while the browser's search is open is there at once", async () => {
  fireEvent.blur(window)
  const { container } = render(<HomeListSection items={[...'abcdefgh']} renderItem={(item) => item} />)
  await vi.waitFor(() => expect(container.textContent).toBe('abcdefgh'))
})
