import { render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Controller, useForm } from 'react-hook-form'
import { expect, test, vi } from 'vitest'
import { Button } from '../buttons/Button.ts'
import { Select } from '../controls/Select.tsx'
import { CheckboxButtonField } from './CheckboxButtonField.tsx'
import { MaskedInputField } from './MaskedInputField.tsx'
import { RadioButtonsGroup } from './RadioButtonsGroup.tsx'
import { TextInputField } from './TextInputField.tsx'
import { ToggleInputField } from './ToggleInputField.tsx'

const t = (key: string) => key
const plans = [
  { value: 'monthly', label: 'Monthly' },
  { value: 'yearly', label: 'Yearly' },
]

function Profile({ onSend }: { onSend: (values: object) => void }) {
  const { register, control, handleSubmit, formState } = useForm({
    defaultValues: { name: '', code: '', plan: '', pay: '', terms: false, news: true },
  })
  return (
    <form noValidate onSubmit={handleSubmit((values) => onSend(values))}>
      <TextInputField
        {...register('name', { required: 'Name is missing' })}
        error={formState.errors.name}
        t={t}
      />
      <MaskedInputField {...register('code')} mask="000-00" t={t} />
      <Controller
        name="plan"
        control={control}
        render={({ field }) => <Select {...field} listItems={plans} placeholder="plan" />}
      />
      <Controller
        name="pay"
        control={control}
        render={({ field }) => (
          <RadioButtonsGroup
            {...field}
            title="pay"
            listItems={['card', 'store'].map((value) => ({ value, label: value }))}
            t={t}
          />
        )}
      />
      <CheckboxButtonField {...register('terms')} label="I agree" t={t} />
      <ToggleInputField {...register('news')} content={{ title: 'news' }} />
      <Button type="submit">Send</Button>
    </form>
  )
}

test('a form is filled and sent with the keyboard alone', async () => {
  const send = vi.fn()
  const user = userEvent.setup()
  render(<Profile onSend={send} />)

  await user.tab()
  await user.keyboard('{Enter}')
  const name = screen.getByRole('textbox', { name: 'nameTitle' })
  await waitFor(() => expect(name.getAttribute('aria-invalid')).toBe('true'))
  expect(document.activeElement).toBe(name)
  expect(document.getElementById(name.getAttribute('aria-describedby')!)?.textContent).toBe('Name is missing')

  await user.keyboard('Hikari')
  await user.tab()
  await user.keyboard('12345')
  await user.tab()
  await user.keyboard('{Enter}{ArrowDown}{Enter}')
  await user.tab()
  await user.keyboard(' ')
  await user.tab()
  expect(document.activeElement).toBe(screen.getByRole('checkbox', { name: 'termsTitle I agree' }))
  await user.keyboard(' ')
  await user.tab()
  expect(document.activeElement).toBe(screen.getByRole('switch', { name: 'news' }))
  await user.keyboard(' ')
  await user.tab()
  await user.keyboard('{Enter}')

  await waitFor(() => expect(send).toHaveBeenCalledOnce())
  expect(send).toHaveBeenCalledWith({
    name: 'Hikari',
    code: '123-45',
    plan: 'yearly',
    pay: 'card',
    terms: true,
    news: false,
  })
})
