import { visuallyHidden } from '@mui/utils'
import type { ComponentProps } from 'react'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { TextInputField } from './fields'

export const codeLength = 6

const schema: SchemaBuilder = (joi) => ({ code: joi.digits().length(codeLength) })

/** The settings of a form that asks for nothing but a code. */
export const codeForm = { schema, defaultValues: { code: '' } }

/** A code from an e-mail or a text message; the phone offers to fill it in. */
export function CodeField({ name = 'code', ...props }: Partial<ComponentProps<typeof TextInputField>>) {
  return (
    <TextInputField name={name} autoComplete="one-time-code" titleProps={{ sx: visuallyHidden }} {...props} />
  )
}
