import { type ReactNode, useId } from 'react'
import { DatePickerInput, type DatePickerInputProps } from '../controls/DatePickerInput.tsx'
import { FieldTitle } from './FieldTitle.tsx'
import type { TitleProps } from './fieldTypes.ts'
import { pickerFieldLook } from './pickerFieldLook.ts'

export interface DatePickerFieldProps extends DatePickerInputProps {
  title?: ReactNode
  titleProps?: TitleProps
}

export function DatePickerField({
  title,
  titleProps,
  placeholder = '',
  error,
  textFieldProps,
  ...props
}: DatePickerFieldProps) {
  const id = useId()

  return (
    <div>
      <FieldTitle component="label" htmlFor={id} {...titleProps}>
        {titleProps?.children ?? title}
      </FieldTitle>
      <DatePickerInput
        {...props}
        placeholder={placeholder}
        error={error}
        textFieldProps={pickerFieldLook(id, !!error, textFieldProps)}
      />
    </div>
  )
}
