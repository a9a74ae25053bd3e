import { visuallyHidden } from '@mui/utils'
import type { ComponentProps } from 'react'
import { TextInputField } from './fields'

/** A code from an e-mail or a text message; the phone offers to fill it in. */
export function CodeField({ name = 'code', ...props }: Partial<ComponentProps<typeof TextInputField>>) {
  return (
    <TextInputField name={name} autoComplete="one-time-code" titleProps={{ sx: visuallyHidden }} {...props} />
  )
}
