import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { MessageProvider } from '#/i18n/messages'
import { useUpload } from './useUpload'

function Picture() {
  const { choose } = useUpload('image')
  return <button type="button" onClick={choose} />
}

test('the reason why a file was refused goes with the next choice', async () => {
  render(
    <MessageProvider>
      <Picture />
    </MessageProvider>,
  )
  async function choose(file: File) {
    fireEvent.click(screen.getByRole('button'))
    const input = document.querySelector<HTMLInputElement>('input[type=file]')!
    Object.defineProperty(input, 'files', { value: [file] })
    await act(async () => fireEvent.change(input))
  }
  await choose(new File(['note'], 'note.txt', { type: 'text/plain' }))
  const first = (await screen.findByRole('alert')).textContent
  await choose(new File([new Uint8Array(11 * 1024 ** 2)], 'large.png', { type: 'image/png' }))
  await waitFor(() => expect(screen.getByRole('alert').textContent).not.toBe(first))
})
