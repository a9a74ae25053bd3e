import { CombinedGraphQLErrors } from '@apollo/client/errors'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import type { UseFormReturn } from 'react-hook-form'
import { expect, test, vi } from 'vitest'
import { MessageProvider, messageRef } from '#/i18n/messages'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { Loaded } from '#/shell/data/useLoaded'
import { Form } from './Form'
import { TextInputField } from './fields'
import { SubmitButton } from './SubmitButton'

const schema: SchemaBuilder = (joi) => ({
  title: joi.string().max(5),
  body: joi.string(),
  link: joi.string().allow(''),
})
const blank = { title: '', body: '', link: '' }

type Notice = typeof blank
const drawNotice = (
  onSubmit: (values: Notice, form: UseFormReturn<Notice>) => unknown,
  values?: Notice,
  record?: Loaded<unknown>,
) => (
  <MessageProvider>
    <Form
      namespace="consoleOfficialInformationCreate"
      schema={schema}
      defaultValues={blank}
      values={values}
      record={record}
      onSubmit={onSubmit}
    >
      <TextInputField name="title" />
      <TextInputField name="body" />
      <TextInputField name="link" />
      <SubmitButton />
    </Form>
  </MessageProvider>
)

const field = (name: string) => document.querySelector<HTMLInputElement>(`[name="${name}"]`)!
const type = (name: string, value: string) => fireEvent.input(field(name), { target: { value } })
const press = () => fireEvent.submit(document.querySelector('form')!)
const messageOf = (name: string) =>
  document.getElementById(field(name).getAttribute('aria-describedby')!)?.textContent

test('a changed record fills only what the user has not touched', async () => {
  const { rerender } = render(drawNotice(vi.fn()))
  type('title', 'mine')
  rerender(drawNotice(vi.fn(), { title: 'a', body: 'stored', link: '' }))
  await waitFor(() => expect(field('body').value).toBe('stored'))
  expect(field('title').value).toBe('mine')
  rerender(drawNotice(vi.fn(), { title: 'b', body: 'newer', link: '' }))
  await waitFor(() => expect(field('body').value).toBe('newer'))
  expect(field('title').value).toBe('mine')
})

test('a form is sent once, however often it is pressed', async () => {
  let answer = () => {}
  const send = vi.fn(
    () =>
      new Promise<void>((resolve) => {
        answer = resolve
      }),
  )
  render(drawNotice(send, { title: 'a', body: 'b', link: '' }))
  press()
  press()
  await waitFor(() => expect(send).toHaveBeenCalledOnce())
  press()
  answer()
  await waitFor(() => expect(screen.getByRole('button').hasAttribute('disabled')).toBe(false))
  expect(send).toHaveBeenCalledOnce()
  press()
  await waitFor(() => expect(send).toHaveBeenCalledTimes(2))
})

test('each field shows its failure and one message tells of the submit', async () => {
  const send = vi.fn()
  render(drawNotice(send))
  press()
  await screen.findByText('入力内容に誤りがあります。')
  expect(messageOf('title')).toBe('タイトルは空白にできません')
  expect(messageOf('link')?.trim()).toBe('\u200b')
  expect(send).not.toHaveBeenCalled()
})

test('what only the service refuses leaves the button on', async () => {
  const details = [{ path: ['title'], type: 'taken', message: 'taken' }]
  const refused = new CombinedGraphQLErrors({
    errors: [{ message: 'Refused', extensions: { exception: { details } } }],
  })
  render(
    <MessageProvider>
      <Form
        namespace="consoleOfficialInformationCreate"
        schema={schema}
        defaultValues={{ ...blank, title: 'a', body: 'b' }}
        onSubmit={() => Promise.reject(refused)}
      >
        <TextInputField name="title" />
        <SubmitButton validOnly />
      </Form>
    </MessageProvider>,
  )
  press()
  await waitFor(() => expect(messageOf('title')).toBe('taken'))
  await waitFor(() => expect(screen.getByRole('button').getAttribute('aria-disabled')).toBeNull())
})

test('a form is empty once its screen has reset it', async () => {
  render(
    <MessageProvider>
      <Form
        namespace="mailRegister"
        schema={(joi) => ({ email: joi.string() })}
        defaultValues={{ email: '' }}
        onSubmit={(_, form) => form.reset()}
      >
        <TextInputField name="email" />
      </Form>
    </MessageProvider>,
  )
  type('email', 'typed')
  press()
  await waitFor(() => expect(field('email').value).toBe(''))
})

test.each([
  ['first second', 'second'],
  ['another', 'another'],
  ['first', ''],
])('of "%s" in a form that is emptied after sending "first", "%s" stays', async (typed, left) => {
  render(
    drawNotice(async (_, form) => {
      type('body', typed)
      form.reset()
    }),
  )
  type('title', 'a')
  type('body', 'first')
  press()
  await waitFor(() => expect([field('title').value, field('body').value]).toEqual(['', left]))
})

const stored = { title: 'a', body: 'b', link: '' }

test.each([
  ['refuses what is wrong at once', { ...stored, body: '' }, 0],
  ['is not sent when its record cannot be read again', stored, 1],
])('a form %s', async (_, values, asked) => {
  const askAgain = vi.fn().mockRejectedValue(new TypeError('Failed to fetch'))
  const send = vi.fn()
  render(drawNotice(send, values, { status: 'ready', data: values, askAgain }))
  press()
  await screen.findByRole('alert')
  expect([askAgain.mock.calls.length, send.mock.calls.length]).toEqual([asked, 0])
})

test('a form that succeeds withdraws what its earlier tries have said, waiting or not', async () => {
  const send = vi.fn().mockRejectedValueOnce(new Error('refused'))
  render(drawNotice(send))
  const submit = () => act(async () => press())
  vi.useFakeTimers()
  try {
    for (let tries = 0; tries < 4; tries++) await submit()
    type('title', 'a')
    type('body', 'b')
    await submit()
    act(() => void messageRef.current?.showMessage('of somebody else'))
    await submit()
    expect(send).toHaveBeenCalledTimes(2)
    await act(() => vi.advanceTimersByTimeAsync(1000))
    expect(screen.getByRole('alert').textContent).toBe('of somebody else')
  } finally {
    vi.useRealTimers()
  }
})

test('a number field takes the wide digits of an input method', async () => {
  const send = vi.fn()
  const price: SchemaBuilder = (joi) => ({ price: joi.number() })
  render(
    <MessageProvider>
      <Form namespace="consoleItemCreate" schema={price} defaultValues={{ price: '' }} onSubmit={send}>
        <TextInputField name="price" inputMode="numeric" />
      </Form>
    </MessageProvider>,
  )
  type('price', '１０００')
  fireEvent.compositionEnd(field('price'))
  expect(field('price').value).toBe('1000')
  press()
  await waitFor(() => expect(send.mock.lastCall?.[0]).toEqual({ price: 1000 }))
})
