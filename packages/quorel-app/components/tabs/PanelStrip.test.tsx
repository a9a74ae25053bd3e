import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { PanelStrip } from './PanelStrip'

function swipe(distance: number, end: 'pointerUp' | 'pointerCancel' = 'pointerUp') {
  const finger = { pointerType: 'touch', isPrimary: true }
  const panel = screen.getByText('shown')
  fireEvent.pointerDown(panel, { ...finger, clientX: 200 })
  fireEvent.pointerMove(panel, { ...finger, clientX: 200 + distance })
  fireEvent[end](panel, finger)
}

test.each([
  { distance: -100, asked: [[1]] },
  { distance: 100, asked: [] },
  { distance: -30, asked: [] },
  { distance: -100, end: 'pointerCancel' as const, asked: [] },
  { distance: -100, hiddenLabel: true, asked: [] },
])('a swipe on the first of two panels: %j', ({ distance, end, hiddenLabel, asked }) => {
  const onChange = vi.fn()
  render(
    <PanelStrip value={0} onChange={onChange} hiddenLabel={hiddenLabel} disableAnimateTransitions>
      <p>shown</p>
      <p>next</p>
    </PanelStrip>,
  )
  swipe(distance, end)
  expect(onChange.mock.calls).toEqual(asked)
})

test('a panel whose swipe is not taken up comes back', () => {
  render(
    <PanelStrip value={0} onChange={() => {}}>
      <p>shown</p>
      <p>next</p>
    </PanelStrip>,
  )
  swipe(-100)
  expect(screen.getByRole('tabpanel').parentElement?.getAttribute('style') ?? '').not.toContain('100%')
})

function Strip() {
  const [value, setValue] = useState(0)
  return (
    <PanelStrip value={value} onChange={setValue}>
      <p>shown</p>
      <p>next</p>
    </PanelStrip>
  )
}

test('the neighbour’s glide ends that of the swiped panel', () => {
  render(<Strip />)
  const running = new Set<unknown>()
  Object.assign(screen.getByRole('tabpanel').parentElement ?? {}, {
    animate(frames: unknown) {
      running.add(frames)
      return { cancel: () => running.delete(frames) }
    },
  })
  swipe(-100)
  expect([...running]).toEqual([{ translate: ['100%', '0'] }])
})

test('of two strips the inner one turns, and the outer one where the inner one ends', () => {
  const turned: string[] = []
  render(
    <PanelStrip value={1} onChange={(index) => turned.push(`outer ${index}`)}>
      <p>before</p>
      <PanelStrip value={0} onChange={(index) => turned.push(`inner ${index}`)}>
        <p>shown</p>
        <p>next</p>
      </PanelStrip>
      <p>after</p>
    </PanelStrip>,
  )
  swipe(-100)
  swipe(100)
  expect(turned).toEqual(['inner 1', 'outer 0'])
})
