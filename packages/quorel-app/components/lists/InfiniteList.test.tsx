import { act, cleanup, fireEvent, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { NoAnswerError } from '#/shell/data/serviceFailure'
import { appHistory } from '#/shell/navigation/history'
import { InfiniteList } from './InfiniteList'

let reveal: () => void
let comeWithinReach: () => void
let moveFirstRow: (isNear: boolean) => void

beforeEach(() => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(
        private readonly callback: (entries: object[]) => void,
        private readonly options?: IntersectionObserverInit,
      ) {}
      observe(element: Element) {
        const isLastRow = element.parentElement?.id === 'scrollWrapper'
        const show = () => this.callback([{ isIntersecting: true }])
        if (isLastRow && this.options?.rootMargin?.endsWith('300%')) comeWithinReach = show
        else if (isLastRow) reveal = show
        else if (element.textContent?.startsWith('row 0'))
          moveFirstRow = (isIntersecting) => this.callback([{ isIntersecting, target: element }])
      }
      unobserve() {}
      disconnect() {}
    },
  )
})
afterEach(() => {
  cleanup()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const away = 'ネットワークエラーが発生しました。'
const rows = (count: number) => Array.from({ length: count }, (_, index) => <p key={index}>row {index}</p>)
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve)))

test('one page is asked at a time, and a failing service only again when the user scrolls', async () => {
  const answers: { resolve: () => void; reject: () => void }[] = []
  const fetchMore = vi.fn(
    () =>
      new Promise<void>((resolve, reject) =>
        answers.push({ resolve, reject: () => reject(new NoAnswerError()) }),
      ),
  )
  const draw = (count: number) => (
    <InfiniteList nodes={rows(count)} hasNextPage onFetchMore={() => fetchMore()} />
  )
  const { rerender, queryByRole } = render(draw(3))
  reveal()
  reveal()
  expect(fetchMore).toHaveBeenCalledTimes(1)

  answers[0]?.resolve()
  await settle()
  rerender(draw(6))
  reveal()
  expect(fetchMore).toHaveBeenCalledTimes(2)

  answers[1]?.reject()
  await settle()
  rerender(draw(6))
  await settle()
  expect(fetchMore).toHaveBeenCalledTimes(2)
  expect(queryByRole('alert')?.textContent).toBe(away)
  fireEvent.scroll(window)
  expect(fetchMore).toHaveBeenCalledTimes(3)
})

test.each([
  { line: 'on a free line', connection: { saveData: false }, asked: 1 },
  { line: 'only once the user scrolls where each byte may cost', connection: undefined, asked: 0 },
])(
  'a list reads on ahead of the user $line, and a failure there is kept quiet',
  async ({ connection, asked }) => {
    vi.stubGlobal('navigator', { ...navigator, connection })
    const fetchMore = vi.fn(() => Promise.reject(new NoAnswerError()))
    const { queryByRole } = render(<InfiniteList nodes={rows(3)} hasNextPage onFetchMore={fetchMore} />)
    comeWithinReach()
    await act(() => new Promise((resolve) => setTimeout(resolve, 400)))
    expect([fetchMore.mock.calls.length, queryByRole('alert')]).toEqual([asked, null])
    act(reveal)
    await settle()
    expect(fetchMore).toHaveBeenCalledTimes(asked + 1)
    expect(queryByRole('alert')?.textContent).toBe(away)
  },
)

test.each([{ inverted: false }, { inverted: true }])(
  'a further page that failed comes with the next connection, wherever the page stands: $inverted',
  async ({ inverted }) => {
    vi.spyOn(document.documentElement, 'scrollHeight', 'get').mockReturnValue(5000)
    const fetchMore = vi.fn(async () => {}).mockRejectedValueOnce(new NoAnswerError())
    const { queryByRole } = render(
      <InfiniteList nodes={rows(3)} hasNextPage onFetchMore={fetchMore} inverted={inverted} />,
    )
    if (inverted) fireEvent.wheel(window, { deltaY: -1 })
    else act(reveal)
    await vi.waitFor(() => expect(queryByRole('alert')?.textContent).toBe(away))
    fireEvent(window, new Event('online'))
    await vi.waitFor(() => expect(queryByRole('alert')).toBeNull())
    expect(fetchMore).toHaveBeenCalledTimes(2)
  },
)

test('a list whose next page brings nothing is asked for it again by the user alone', async () => {
  const fetchMore = vi.fn(async () => {})
  const { rerender } = render(<InfiniteList nodes={[]} hasNextPage onFetchMore={fetchMore} />)
  await settle()
  expect(fetchMore).toHaveBeenCalledTimes(1)
  rerender(<InfiniteList nodes={rows(3)} hasNextPage onFetchMore={fetchMore} />)
  for (const _ of ['a row comes into view', 'it is still there after the answer']) {
    act(reveal)
    await settle()
  }
  expect(fetchMore).toHaveBeenCalledTimes(2)
  for (const move of ['scroll', 'online']) {
    fireEvent(window, new Event(move))
    await settle()
  }
  expect(fetchMore).toHaveBeenCalledTimes(4)
})

test('a page that comes while the list is fetched anew, and goes with it, is asked for again', async () => {
  const fetchMore = vi.fn(async () => true)
  render(<InfiniteList nodes={rows(3)} hasNextPage onFetchMore={fetchMore} />)
  for (const calls of [1, 2]) {
    act(reveal)
    await settle()
    expect(fetchMore).toHaveBeenCalledTimes(calls)
  }
})

test('a list that is fetched anew, and as short again, goes on by itself', async () => {
  const fetchMore = vi.fn(async () => {})
  const draw = (count: number) => <InfiniteList nodes={rows(count)} hasNextPage onFetchMore={fetchMore} />
  const { rerender } = render(draw(3))
  act(reveal)
  await settle()
  rerender(draw(6))
  await settle()
  rerender(draw(3))
  await settle()
  act(reveal)
  expect(fetchMore).toHaveBeenCalledTimes(2)
})

test('rows change while a page is awaited, and the last page ends the wait', async () => {
  let answer = () => {}
  const onFetchMore = () => new Promise<void>((resolve) => (answer = resolve))
  const { container, rerender, queryByAltText } = render(
    <InfiniteList nodes={rows(1)} hasNextPage onFetchMore={onFetchMore} />,
  )
  act(reveal)
  rerender(<InfiniteList nodes={[<p key={0}>liked</p>]} hasNextPage onFetchMore={onFetchMore} />)
  expect(container.textContent).toBe('liked')
  rerender(<InfiniteList nodes={rows(2)} onFetchMore={onFetchMore} />)
  answer()
  await settle()
  expect([container.textContent, queryByAltText('loading')]).toEqual(['row 0row 1', null])
})

test('a further page joins in slices, and a row that comes above pushes none out', async () => {
  const draw = (names: string) => (
    <InfiniteList
      nodes={[...names].map((name) => <p key={name}>{name}</p>)}
      hasNextPage
      onFetchMore={() => new Promise(() => {})}
    />
  )
  const { container, rerender } = render(draw('abc'))
  act(reveal)
  rerender(draw('xabc'))
  expect(container.textContent).toBe('xabc')
  const seen = new Set<string>()
  new MutationObserver(() => seen.add(container.textContent)).observe(container, {
    childList: true,
    subtree: true,
  })
  rerender(draw('xabcdefghi'))
  await vi.waitFor(() => expect(container.textContent).toBe('xabcdefghi'))
  expect(seen).toContain('xabcdef')
})

test('a list opens with the rows that fill the window; the rest joins behind them, and a print finds all', async () => {
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return { height: 100 * this.querySelectorAll('p').length } as DOMRect
  })
  vi.stubGlobal('innerHeight', 600)
  const list = <InfiniteList nodes={rows(20)} />
  const countRows = () => document.querySelectorAll('p').length
  const { unmount } = render(list)
  expect(countRows()).toBe(6)
  await vi.waitFor(() => expect(countRows()).toBe(20))
  unmount()

  const { unmount: leave } = render(list)
  fireEvent(window, new Event('beforeprint'))
  expect(countRows()).toBe(20)
  leave()

  // A step back leads to a place further down.
  vi.spyOn(appHistory, 'getScrollPosition').mockReturnValue(900)
  render(list)
  expect(countRows()).toBe(15)
})

test('an empty page with more behind it asks on and keeps its placeholder', () => {
  const fetchMore = vi.fn(() => new Promise(() => {}))
  const { container, rerender } = render(
    <InfiniteList nodes={[]} hasNextPage onFetchMore={fetchMore} loadingComponent="…" emptyMessage="none" />,
  )
  expect([container.textContent, fetchMore.mock.calls.length]).toEqual(['…', 1])
  rerender(<InfiniteList nodes={[]} emptyMessage="none" />)
  expect(container.textContent).toBe('none')
})

test('rows stay while more are loading; without any, the placeholder shows', () => {
  const { container, rerender } = render(<InfiniteList nodes={rows(1)} loading loadingComponent="…" />)
  expect(container.textContent).toBe('row 0')
  rerender(<InfiniteList loading loadingComponent="…" />)
  expect(container.textContent).toBe('…')
})

test('a list that could not be fetched keeps its placeholder under the reason', () => {
  const { container } = render(
    <InfiniteList nodes={[]} error={new NoAnswerError()} loadingComponent="…" emptyMessage="none" />,
  )
  expect(container.textContent).toBe(`${away}…`)
})

test('a row out of sight is drawn anew when it comes near', () => {
  const { container, rerender } = render(<InfiniteList nodes={[<p key="a">row 0</p>]} />)
  act(() => moveFirstRow(false))
  rerender(<InfiniteList nodes={[<p key="a">row 0, changed</p>]} />)
  expect(container.textContent).toBe('row 0')
  act(() => moveFirstRow(true))
  expect(container.textContent).toBe('row 0, changed')
})

test('another list of the same length is watched like the first', () => {
  const fetchMore = vi.fn(async () => {})
  const draw = (name: string) => (
    <InfiniteList nodes={[<p key={name}>{name}</p>]} hasNextPage onFetchMore={fetchMore} />
  )
  const { rerender } = render(draw('a'))
  const revealFormerRow = reveal
  rerender(draw('b'))
  expect(reveal).not.toBe(revealFormerRow)
})
