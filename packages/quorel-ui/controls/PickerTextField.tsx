import IconButton from '@mui/material/IconButton'
import InputAdornment from '@mui/material/InputAdornment'
import { useIsValidValue, usePickerContext, usePickerTranslations } from '@mui/x-date-pickers/hooks'
import type { Dayjs } from 'dayjs'
import { type ChangeEvent, type CompositionEvent, type Ref, useState } from 'react'
import { Calendar } from '../icons/icons.ts'
import { layDigits, parseTyped } from './dates.ts'
import { TextField, type TextFieldProps } from './TextField.tsx'

export interface PickerTextFieldProps {
  error?: { message?: string }
  mask: string
  placeholder: string
  textFieldProps?: TextFieldProps
  onBlur?: () => void
  inputRef?: Ref<HTMLInputElement>
}

/** The text field of the date pickers: typed on a computer, a button to the picker on a phone. */
export function PickerTextField({
  error,
  mask,
  placeholder,
  textFieldProps,
  onBlur,
  inputRef,
}: PickerTextFieldProps) {
  const picker = usePickerContext<Dayjs | null>()
  const translations = usePickerTranslations()
  const isValid = useIsValidValue<Dayjs | null>()
  const [typed, setTyped] = useState<string>()
  // Stands in the field after it was left, until there is a date or nothing in its place.
  const [refused, setRefused] = useState('')

  const { value, fieldFormat, disabled, readOnly, triggerRef } = picker
  const written = value?.isValid() ? value.format(fieldFormat) : ''
  const isPhone = picker.variant === 'mobile'
  const canOpen = !disabled && !readOnly
  const open = () => picker.setOpen(true)

  function take(text: string) {
    setTyped(text)
    setRefused(text)
    picker.setValue(parseTyped(text, fieldFormat), { changeImportance: 'set', source: 'field' })
  }

  const type = ({ value, selectionStart }: HTMLInputElement) =>
    take(selectionStart === value.length ? layDigits(mask, value) : value)

  /** Leaving the field ends a last single digit too. */
  function finish() {
    const text = typed && layDigits(mask, `${typed} `)
    if (text && text !== typed) take(text)
  }

  return (
    <TextField
      error={!!error || !isValid(value)}
      helperText={error?.message || ' '}
      name={picker.name}
      disabled={disabled}
      value={typed ?? (value && !value.isValid() ? refused : written)}
      inputRef={inputRef}
      {...textFieldProps}
      onChange={({ target, nativeEvent }: ChangeEvent<HTMLInputElement>) => {
        // Rewriting the text would break off what an input method is composing.
        if ((nativeEvent as InputEvent).isComposing) setTyped(target.value)
        else type(target)
      }}
      onKeyDown={({ key, nativeEvent }) => key === 'Enter' && !nativeEvent.isComposing && finish()}
      onBlur={() => {
        finish()
        setTyped(undefined)
        onBlur?.()
      }}
      onClick={isPhone && canOpen ? open : undefined}
      slotProps={{
        ...textFieldProps?.slotProps,
        input: {
          ref: triggerRef,
          endAdornment: (
            <InputAdornment position="end">
              <IconButton
                size="small"
                edge="end"
                disabled={!canOpen}
                aria-label={translations.openDatePickerDialogue(written || null)}
                onClick={open}
              >
                <Calendar />
              </IconButton>
            </InputAdornment>
          ),
          ...textFieldProps?.slotProps?.input,
        },
        htmlInput: {
          inputMode: 'numeric',
          autoComplete: 'off',
          maxLength: mask.length,
          ...textFieldProps?.slotProps?.htmlInput,
          readOnly: isPhone || readOnly,
          placeholder,
          onCompositionEnd: ({ currentTarget }: CompositionEvent<HTMLInputElement>) => type(currentTarget),
        },
      }}
    />
  )
}
