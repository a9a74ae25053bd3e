import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { type ReactNode, useState } from 'react'
import { flushSync } from 'react-dom'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { appHistory } from '#/shell/navigation/history'
import { MessageProvider, messageRef, useMessage } from './messages'

beforeEach(() => {
  vi.useFakeTimers()
  render(
    <MessageProvider>
      <button type="button">Protect</button>
      <button type="button">Share</button>
    </MessageProvider>,
  )
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

const shown = () => screen.queryAllByRole('alert').map((bar) => bar.textContent)
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds))
const queue = (...texts: string[]) =>
  act(() => {
    for (const text of texts) messageRef.current?.showMessage(text)
  })

test('messages show in order, a second apart, and what waits shortens what is shown', () => {
  queue('first')
  pass(1000)
  queue('second', 'third')
  pass(499)
  expect(shown()).toEqual(['first'])
  pass(1)
  pass(999)
  expect(shown()).not.toContain('second')
  pass(1)
  expect(shown()).toEqual(['second'])
  pass(1500)
  pass(1000)
  expect(shown()).toEqual(['third'])
  pass(5999)
  expect(shown()).toEqual(['third'])
  pass(1)
  pass(1000)
  expect(shown()).toEqual([])
})

test('closing again and again loses no message and hurries none', () => {
  queue('first', 'second', 'third')
  const close = () => act(() => messageRef.current?.handleClose())
  close()
  pass(500)
  close()
  fireEvent.click(document.body)
  queue('fourth')
  pass(500)
  expect(shown()).toEqual(['second'])
  pass(900)
  expect(shown()).toEqual(['second'])
  for (const next of ['third', 'fourth']) {
    close()
    close()
    pass(1000)
    expect(shown()).toEqual([next])
  }
})

test('a tap takes a message away, but not one that waits for its own button', () => {
  queue('first')
  act(() => messageRef.current?.showMessage('second', 'info', undefined, undefined, false))
  fireEvent.click(screen.getByText('first'))
  pass(1000)
  expect(shown()).toEqual(['second'])
  fireEvent.click(screen.getByText('second'))
  pass(1000)
  expect(shown()).toEqual(['second'])
})

test('pressing the same again takes back what that has said, and nothing else', () => {
  const press = (name: string) => {
    fireEvent.click(screen.getByRole('button', { name }))
    pass(0)
  }
  press('Share')
  queue('shared')
  press('Protect')
  queue('protected')
  press('Protect')
  pass(5999)
  expect(shown()).toEqual(['shared'])
  pass(1)
  pass(1000)
  expect(shown()).toEqual([])

  queue('not protected')
  press('Share')
  expect(shown()).toEqual(['not protected'])
  press('Protect')
  queue('protected again')
  pass(250)
  expect(shown()).toEqual(['protected again'])
})

test('what a long press has led to outlasts its end', () => {
  const button = screen.getByRole('button', { name: 'Protect' })
  fireEvent.pointerDown(button)
  queue('refused')
  fireEvent.click(button)
  expect(shown()).toEqual(['refused'])
})

let redraw = (_: number) => {}

function Consent() {
  const [agreed, setAgreed] = useState(false)
  const [count, setCount] = useState(0)
  redraw = setCount
  return (
    <input
      type="checkbox"
      checked={agreed}
      data-count={count}
      onChange={({ target }) => setAgreed(target.checked)}
    />
  )
}

test('a tick holds although the page is about to be drawn anew', () => {
  render(
    <MessageProvider>
      <Consent />
    </MessageProvider>,
  )
  const box = screen.getByRole<HTMLInputElement>('checkbox')
  // Between two listeners of a user's press, browsers let React draw what is urgent.
  box.addEventListener('click', () => flushSync(() => {}), { capture: true })
  act(() => {
    redraw(1)
    vi.stubGlobal('event', new Event('click'))
    box.click()
    vi.unstubAllGlobals()
  })
  expect(box.checked).toBe(true)
})

let say: ReturnType<typeof useMessage>

function Page() {
  say = useMessage()
  return null
}

const drawPage = (page?: ReactNode) => <MessageProvider>{page}</MessageProvider>
const leave = (to: string) => act(() => appHistory.push(to))

test('what has failed on a page goes with it, all else stays', () => {
  render(drawPage(<Page />))
  act(() => {
    say.showError('refused')
    say.showMessage('saved')
    messageRef.current?.showError('signed out')
  })
  leave('/home?tab=2')
  expect(shown()).toEqual(['refused'])
  leave('/wallet')
  pass(250)
  expect(shown()).toEqual(['saved'])
  pass(1500)
  pass(1000)
  expect(shown()).toEqual(['signed out'])
})

test('what a page has told before it left by itself stays', () => {
  render(drawPage(<Page />))
  act(() => {
    say.showError('sold out')
    messageRef.current?.keep()
  })
  leave('/setting')
  expect(shown()).toEqual(['sold out'])
})

test('what fails after its page was left is told for its whole time', () => {
  const { rerender } = render(drawPage(<Page />))
  rerender(drawPage())
  leave('/setting')
  act(() => void say.showError('refused'))
  leave('/wallet')
  expect(shown()).toEqual(['refused'])
})
