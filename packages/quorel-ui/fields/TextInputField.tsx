import { type Ref, useId } from 'react'
import { TextField, type TextFieldProps } from '../controls/TextField.tsx'
import { type DisplayCount, MessageLine } from './FieldMessage.tsx'
import { FieldTitle } from './FieldTitle.tsx'
import type { FieldError, FieldTexts, RequiredMark, TitleProps } from './fieldTypes.ts'

export interface TitledTextProps extends Omit<TextFieldProps, 'error' | 'ref' | 'name'>, FieldTexts {
  name: string
  ref?: Ref<HTMLInputElement | HTMLTextAreaElement>
  error?: FieldError
  titleProps?: TitleProps
  textFieldProps?: TextFieldProps
}

export interface TextInputFieldProps extends TitledTextProps {
  displayRequire?: RequiredMark
  displayCount?: DisplayCount
}

export function TextInputField({
  name,
  ref,
  error,
  titleProps,
  textFieldProps,
  t,
  disabled,
  displayRequire,
  displayCount,
  ...props
}: TextInputFieldProps) {
  const id = useId()

  return (
    <div>
      <FieldTitle
        component="label"
        htmlFor={id}
        disabled={disabled}
        required={displayRequire}
        t={t}
        {...titleProps}
      >
        {titleProps?.children ?? t(`${name}Title`)}
      </FieldTitle>
      <TextField
        id={id}
        name={name}
        inputRef={ref}
        disabled={disabled}
        placeholder={textFieldProps?.placeholder ?? t(`${name}Placeholder`)}
        error={!!error}
        fullWidth
        helperText={<MessageLine error={error} displayCount={displayCount} />}
        {...props}
        {...textFieldProps}
      />
    </div>
  )
}
