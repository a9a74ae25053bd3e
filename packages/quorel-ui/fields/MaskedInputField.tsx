import { useForkRef } from '@mui/material/utils'
import { type InputHTMLAttributes, useId } from 'react'
import { TextField } from '../controls/TextField.tsx'
import { MessageLine } from './FieldMessage.tsx'
import { FieldTitle } from './FieldTitle.tsx'
import type { TitledTextProps } from './TextInputField.tsx'
import { useMaskedInput } from './useMaskedInput.ts'

export interface MaskedInputFieldProps extends TitledTextProps {
  mask: string
  placeholderChar?: string
  /** Words what comes in one go, from the clipboard or the browser, as the mask has it. */
  readPasted?: (text: string) => string
  inputProps?: InputHTMLAttributes<HTMLInputElement>
}

export function MaskedInputField({
  name,
  ref,
  error,
  titleProps,
  textFieldProps,
  t,
  placeholder = t(`${name}Placeholder`),
  mask,
  placeholderChar = '\u2000',
  readPasted,
  inputProps,
  onChange,
  ...props
}: MaskedInputFieldProps) {
  const id = useId()
  const masked = useMaskedInput({
    mask,
    blank: placeholderChar,
    readPasted,
    onChange: textFieldProps?.onChange ?? onChange,
  })

  return (
    <div>
      <FieldTitle component="label" htmlFor={id} disabled={props.disabled} {...titleProps}>
        {titleProps?.children ?? t(`${name}Title`)}
      </FieldTitle>
      <TextField
        id={id}
        name={name}
        inputRef={useForkRef(masked.input, ref)}
        placeholder={placeholder}
        error={!!error}
        fullWidth
        helperText={<MessageLine error={error} />}
        {...props}
        {...textFieldProps}
        onChange={masked.onChange}
        onCompositionEnd={masked.onCompositionEnd}
        slotProps={{
          ...props.slotProps,
          ...textFieldProps?.slotProps,
          htmlInput: {
            ...(props.slotProps?.htmlInput as object),
            ...(textFieldProps?.slotProps?.htmlInput as object),
            ...(inputProps as object),
          },
        }}
      />
    </div>
  )
}
