import { fireEvent, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { Dropzone } from '../controls/Dropzone.tsx'
import { FileUploader } from './FileUploader.tsx'

const t = (key: string) => key
const file = (type: string, size: number) => {
  const made = new File([''], 'file', { type })
  Object.defineProperty(made, 'size', { value: size })
  return made
}

test.each([
  ['a picture within the limit', 'image/png', 10_000_000, true],
  ['a picture above it', 'image/png', 10_000_001, false],
  ['another type', 'image/gif', 1000, false],
])('a drop of %s', (_title, type, size, taken) => {
  const onDrop = vi.fn()
  const dropped = file(type, size)
  const { container } = render(<Dropzone type="image" dropzone onDrop={onDrop} t={t} />)
  fireEvent.drop(container.firstElementChild!, { dataTransfer: { files: [dropped] } })
  expect(onDrop.mock.calls).toEqual(taken ? [[dropped]] : [])
})

test('an uploaded file stays until the screen passes another or the user removes it', async () => {
  const onClose = vi.fn()
  const uploader = (resource?: { id: string; resourceName: string; imageUrl?: string } | null) => (
    <FileUploader
      content={{ title: 'Voice' }}
      fileUploadInfo={{ type: 'audio', onDrop: async () => ({ id: '2', resourceName: 'new.mp3' }), onClose }}
      resource={resource}
      t={t}
    />
  )
  const stored = { id: '1', resourceName: 'old.mp3', imageUrl: 'https://files/old?signature=1' }
  const { rerender } = render(uploader(stored))

  await userEvent.click(screen.getByRole('button', { name: 'Close' }))
  expect(onClose).toHaveBeenCalledOnce()
  await userEvent.click(screen.getByRole('button', { name: 'selectFile' }))
  expect(screen.getByText('new.mp3')).toBeTruthy()

  // The stored record arrives once more, its address signed anew.
  rerender(uploader({ ...stored, imageUrl: 'https://files/old?signature=2' }))
  expect(screen.getByText('new.mp3')).toBeTruthy()

  rerender(uploader({ id: '3', resourceName: 'other.mp3' }))
  expect(screen.getByText('other.mp3')).toBeTruthy()
  rerender(uploader({ id: '3', resourceName: 'replaced.mp3' }))
  expect(screen.getByText('replaced.mp3')).toBeTruthy()
  rerender(uploader(null))
  expect(screen.queryByText('replaced.mp3')).toBeNull()
})

test('a chosen CSV file shows its name and can be taken out', async () => {
  const onDrop = async () => ({ resourceName: 'winners.csv' })
  render(<FileUploader content={{ title: 'Winners' }} fileUploadInfo={{ type: 'csv', onDrop }} t={t} />)
  await userEvent.click(screen.getByRole('button', { name: 'selectFile' }))
  expect(screen.getByText('winners.csv')).toBeTruthy()
  await userEvent.click(screen.getByRole('button', { name: 'Close' }))
  expect(screen.queryByText('winners.csv')).toBeNull()
})

test('a failed upload changes nothing', async () => {
  const onDrop = vi.fn(() => Promise.reject(new Error('offline')))
  render(<FileUploader content={{ title: 'Voice' }} fileUploadInfo={{ type: 'audio', onDrop }} t={t} />)
  await userEvent.click(screen.getByRole('button', { name: 'selectFile' }))
  expect(onDrop).toHaveBeenCalledOnce()
  expect(screen.getByRole('button', { name: 'selectFile' })).toBeTruthy()
})
