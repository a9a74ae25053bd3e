import { cleanup, render } from '@testing-library/react'
import { Activity } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { PageBoundary } from './PageBoundary'

afterEach(() => {
  cleanup()
  vi.restoreAllMocks()
})

function Broken(): never {
  throw new Error('broken')
}

test('a page that breaks as it is drawn ahead, and again as it is shown, is reported once', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue(undefined)
  const draw = (place: string | null) => (
    <Activity mode={place ? 'visible' : 'hidden'}>
      <PageBoundary place={place}>
        <Broken />
      </PageBoundary>
    </Activity>
  )
  const { rerender } = render(draw(null))
  rerender(draw('/wallet'))
  const reports = () => log.mock.calls.filter(([place]) => place === 'PageBoundary').length
  expect(reports()).toBe(1)
  rerender(draw('/setting'))
  expect(reports()).toBe(2)
})
