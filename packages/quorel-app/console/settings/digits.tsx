import type { ComponentProps } from 'react'
import { MaskedInputField } from '#/components/forms/fields'

// The mask fills up a short number with blanks.
const notDigits = /\D/g

export const digitsOf = (masked: string) => masked.replace(notDigits, '')

type DigitsFieldProps = Omit<ComponentProps<typeof MaskedInputField>, 'mask'> & { length: number }

export const DigitsField = ({ length, ...props }: DigitsFieldProps) => (
  <MaskedInputField mask={'0'.repeat(length)} type="tel" autoComplete="off" {...props} />
)
