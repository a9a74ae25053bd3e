import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { MessageProvider } from '#/i18n/messages'
import { PickerModal } from './PickerModal'

afterEach(() => {
  cleanup()
  vi.unstubAllGlobals()
})

test('a choice takes back the former one, also where that has been scrolled out of sight', () => {
  const leave: (() => void)[] = []
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(private readonly callback: (entries: object[]) => void) {}
      observe() {
        leave.push(() => this.callback([{ isIntersecting: false, boundingClientRect: {} }]))
      }
      disconnect() {}
    },
  )
  const items = [{ id: 'ticket' }, { id: 'song' }]
  render(
    <PickerModal
      title="items"
      list={{ items, paging: {} }}
      skeleton=""
      submitText={() => 'add'}
      onPick={() => {}}
      onClose={() => {}}
    >
      {({ id }) => id}
    </PickerModal>,
    { wrapper: MessageProvider },
  )
  const [ticket, song] = screen.getAllByRole('radio')
  fireEvent.click(ticket!)
  act(() => {
    for (const row of leave) row()
  })
  fireEvent.click(song!)
  expect(screen.getAllByRole('radio', { checked: true })).toEqual([song])
})
