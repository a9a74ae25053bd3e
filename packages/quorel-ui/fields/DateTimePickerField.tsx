import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'
import { DateTimePickerInput, type DateTimePickerInputProps } from '../controls/DateTimePickerInput.tsx'
import { FieldTitle } from './FieldTitle.tsx'
import type { TitleProps } from './fieldTypes.ts'
import { pickerFieldLook } from './pickerFieldLook.ts'

export interface DateTimePickerFieldProps extends Omit<DateTimePickerInputProps, 'inputFormat'> {
  title?: ReactNode
  titleProps?: TitleProps
  description?: ReactNode
  descriptionProps?: Omit<TitleProps, 'required'>
}

export function DateTimePickerField({
  title,
  titleProps,
  description,
  descriptionProps,
  placeholder = '',
  error,
  textFieldProps,
  ...props
}: DateTimePickerFieldProps) {
  const id = useId()
  const explanation = descriptionProps?.children ?? description

  return (
    <div>
      <FieldTitle component="label" htmlFor={id} {...titleProps}>
        {titleProps?.children ?? title}
      </FieldTitle>
      {explanation && (
        <Typography variant="body2" color="textSecondary" sx={{ mt: 2 }} {...descriptionProps}>
          {explanation}
        </Typography>
      )}
      <DateTimePickerInput
        {...props}
        placeholder={placeholder}
        error={error}
        textFieldProps={pickerFieldLook(id, !!error, textFieldProps)}
      />
    </div>
  )
}
