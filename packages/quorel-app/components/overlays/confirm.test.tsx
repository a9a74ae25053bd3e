import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { ReactNode } from 'react'
import { expect, test, vi } from 'vitest'
import { MessageProvider } from '#/i18n/messages'
import { NoAnswerError } from '#/shell/data/serviceFailure'
import { appHistory } from '#/shell/navigation/history'
import { AppThemeRoot } from '#/shell/theme/AppThemeRoot'
import { buildTheme } from '#/shell/theme/appTheme'
import { useAsPageTheme } from '#/shell/theme/pageTheme'
import { ConfirmProvider, useConfirm } from './confirm'

const pink = buildTheme({ palette: { primary: { main: '#E0567A' } } })

function Asker({ run, onAnswer }: { run: () => unknown; onAnswer: (done: boolean) => void }) {
  const confirm = useConfirm()
  // The page's colours begin below the hook that asks.
  useAsPageTheme(pink)
  const ask = async () => onAnswer(await confirm({ title: '退会しますか', okText: '退会する', run }))
  return (
    <button type="button" onClick={ask}>
      退会
    </button>
  )
}

const user = userEvent.setup()

async function ask(run: () => unknown) {
  const answers: boolean[] = []
  render(
    <AppThemeRoot>
      <MessageProvider>
        <ConfirmProvider>
          <Asker run={run} onAnswer={(done) => answers.push(done)} />
        </ConfirmProvider>
      </MessageProvider>
    </AppThemeRoot>,
  )
  // The dialog's code comes with the first question.
  await act(() => user.click(screen.getByRole('button', { name: '退会' })))
  await act(vi.dynamicImportSettled)
  return { answers, ok: await screen.findByRole('button', { name: '退会する' }) }
}

test('a question has the colours of the page on which it is asked', async () => {
  const { ok } = await ask(() => {})
  expect(getComputedStyle(ok).backgroundColor).toBe('#E0567A')
})

test('a failure keeps the question open, success closes it, and nothing runs twice', async () => {
  let runs = 0
  let finish: (value?: unknown) => void = () => {}
  const run = () => {
    runs++
    if (runs === 1) throw new NoAnswerError()
    return new Promise((resolve) => {
      finish = resolve
    })
  }
  const { answers, ok } = await ask(run)
  await user.click(ok)
  expect(await screen.findByText('ネットワークエラーが発生しました。')).toBeTruthy()
  expect(answers).toEqual([])

  await user.click(ok)
  await user.click(ok).catch(() => {})
  expect(runs).toBe(2)
  finish()
  await waitFor(() => expect(answers).toEqual([true]))
})

test('a change of location answers no, and the fading question does nothing', async () => {
  const run = vi.fn()
  const { answers, ok } = await ask(run)
  await act(async () => appHistory.push('/'))
  fireEvent.click(ok)
  await waitFor(() => expect(screen.queryByText('退会しますか')).toBeNull())
  expect([answers, run.mock.calls]).toEqual([[false], []])
})

let confirm: ReturnType<typeof useConfirm>

function Page() {
  confirm = useConfirm()
  return null
}

test('a page that is gone asks nothing', async () => {
  const draw = (page?: ReactNode) => <ConfirmProvider>{page}</ConfirmProvider>
  const { rerender } = render(draw(<Page />))
  await act(async () => appHistory.push('/wallet'))
  rerender(draw())
  await act(async () => appHistory.push('/setting'))
  expect(await confirm({ title: '内容を保存しますか', okText: '保存する' })).toBe(false)
  expect(screen.queryByRole('dialog')).toBeNull()
})
