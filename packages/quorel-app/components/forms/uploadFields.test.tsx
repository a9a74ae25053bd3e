import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { Upload } from '#/components/uploads/useStorageUpload'
import { MessageProvider } from '#/i18n/messages'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { Form } from './Form'
import { AvatarField, FileField } from './uploadFields'

const schema: SchemaBuilder = (joi) => ({ avatarPath: joi.string().allow('') })
const picture = { tmpPath: 'tmp/1.png', fileUrl: '/1.png' } as Upload

test.each([
  ['untouched', [], ''],
  ['after a cancelled choice', [undefined], ''],
  ['with a picture, which a cancelled choice leaves', [picture, undefined], 'tmp/1.png'],
])('an avatar is sent %s', async (_, choices, avatarPath) => {
  const [onSubmit, choose] = [vi.fn(), vi.fn()]
  render(
    <MessageProvider>
      <Form
        namespace="profileInputArtist"
        schema={schema}
        defaultValues={{ avatarPath: '' }}
        onSubmit={onSubmit}
      >
        <AvatarField name="avatarPath" upload={{ choose }} />
      </Form>
    </MessageProvider>,
  )
  for (const choice of choices) {
    choose.mockResolvedValueOnce(choice)
    await act(async () => fireEvent.click(screen.getByRole('button')))
  }
  fireEvent.submit(document.querySelector('form')!)
  await waitFor(() => expect(onSubmit.mock.calls[0]?.[0]).toEqual({ avatarPath }))
})

test('a stored file that can be taken off, but not left out, is marked', async () => {
  render(
    <MessageProvider>
      <Form
        namespace="common"
        marked
        schema={(joi) => ({ picture: joi.string().optional() })}
        defaultValues={{ picture: undefined }}
        onSubmit={() => {}}
      >
        <FileField name="picture" type="image" title="画像" upload={{ choose: async () => undefined }} />
      </Form>
    </MessageProvider>,
  )
  expect(await screen.findByText(/必須/)).toBeTruthy()
})
