import { CombinedGraphQLErrors } from '@apollo/client/errors'
import { fireEvent, render, screen, waitFor, within } from '@testing-library/react'
import type { ReactNode } from 'react'
import { expect, test } from 'vitest'
import { CodeField } from '#/components/forms/CodeField'
import { DateField, DateTimeField } from '#/components/forms/dateFields'
import { Form } from '#/components/forms/Form'
import {
  CheckboxField,
  MaskedInputField,
  RadioField,
  SearchInputField,
  SelectField,
  TextInputField,
  ToggleField,
} from '#/components/forms/fields'
import { PasswordField } from '#/components/forms/PasswordField'
import { AvatarField, FileField, ThumbnailField } from '#/components/forms/uploadFields'
import { MessageProvider } from '#/i18n/messages'
import { ChoiceField, FoldedSection } from './formSections'
import { SwitchField } from './SwitchField'

const refusal = 'taken'
const refused = new CombinedGraphQLErrors({
  errors: [
    {
      message: 'Refused',
      extensions: { exception: { details: [{ path: ['it', 'part'], type: 'taken', message: refusal }] } },
    },
  ],
})

const upload = { choose: async () => undefined }
const choices = [{ value: 'a', label: 'A' }]

async function refuse(field: ReactNode) {
  render(
    <MessageProvider>
      <Form
        namespace="common"
        schema={(joi) => ({ it: joi.any().optional(), other: joi.any().optional() })}
        defaultValues={{ it: '' }}
        onSubmit={() => Promise.reject(refused)}
      >
        {field}
      </Form>
    </MessageProvider>,
  )
  const form = document.querySelector('form')!
  fireEvent.submit(form)
  await waitFor(() => expect(screen.queryAllByText(refusal)).toHaveLength(1))
  return form
}

test.each([
  ['a text', () => <TextInputField name="it" />],
  ['a masked text', () => <MaskedInputField name="it" mask="000" />],
  ['a password', () => <PasswordField name="it" />],
  ['a code', () => <CodeField name="it" />],
  ['a box', () => <CheckboxField name="it" />],
  ['a switch', () => <ToggleField name="it" />],
  ["a section's switch", () => <SwitchField name="it" title="it" />],
  ['a choice', () => <RadioField name="it" listItems={choices} />],
  ['buttons', () => <ChoiceField name="it" choices={choices} />],
  ['a list', () => <SelectField name="it" listItems={choices} />],
  ['a day', () => <DateField name="it" />],
  ['a time', () => <DateTimeField name="it" />],
  ['a file', () => <FileField name="it" type="image" upload={upload} />],
  ['a picture', () => <ThumbnailField name="it" upload={upload} />],
  ['an avatar', () => <AvatarField name="it" upload={upload} />],
])('what the service refuses is said at %s', async (_, draw) => {
  expect(within(await refuse(draw())).getByText(refusal)).toBeTruthy()
})

test('a folded part opens where the service finds something wrong', async () => {
  await refuse(
    <FoldedSection title="Back" note="">
      <FileField name="it" type="image" upload={upload} />
    </FoldedSection>,
  )
  expect(screen.getByRole('button', { name: 'Back' }).getAttribute('aria-expanded')).toBe('true')
})

test.each([
  ['nothing', () => null],
  ['another field', () => <TextInputField name="other" />],
  ['a field without room for it', () => <SearchInputField name="it" />],
  ['a text without room for it', () => <TextInputField name="it" helperText={null} />],
])('where the form shows %s, it is a message', async (_, draw) => {
  expect(within(await refuse(draw())).queryByText(refusal)).toBeNull()
})
