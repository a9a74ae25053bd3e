import InputAdornment from '@mui/material/InputAdornment'
import type { Ref } from 'react'
import { TextField, type TextFieldProps } from '../controls/TextField.tsx'
import { Search } from '../icons/icons.ts'
import { layerSx } from '../theme/layerSx.ts'
import type { FieldError, FieldTexts } from './fieldTypes.ts'

export interface SearchInputFieldProps extends Omit<TextFieldProps, 'error' | 'ref' | 'name'>, FieldTexts {
  name: string
  ref?: Ref<HTMLInputElement>
  error?: FieldError
  titleProps?: unknown
  textFieldProps?: TextFieldProps
}

export function SearchInputField({
  name,
  ref,
  error,
  titleProps: _unused,
  textFieldProps,
  t,
  sx,
  ...props
}: SearchInputFieldProps) {
  const placeholder = textFieldProps?.placeholder ?? t(`${name}Placeholder`)

  return (
    <TextField
      name={name}
      inputRef={ref}
      placeholder={placeholder}
      error={!!error}
      fullWidth
      {...props}
      {...textFieldProps}
      slotProps={{
        ...props.slotProps,
        ...textFieldProps?.slotProps,
        input: {
          startAdornment: (
            <InputAdornment position="start">
              <Search fontSize="small" sx={{ color: 'grey.700' }} />
            </InputAdornment>
          ),
          ...textFieldProps?.slotProps?.input,
        },
        htmlInput: { 'aria-label': placeholder, ...textFieldProps?.slotProps?.htmlInput },
      }}
      sx={layerSx(
        {
          minHeight: 0,
          m: 0,
          py: 2,
          '& .MuiInputBase-root': { bgcolor: 'grey.50', borderRadius: '22px' },
          '& .MuiInputBase-root > .MuiInputBase-input': { px: 2, py: '10px' },
          '& .MuiOutlinedInput-notchedOutline': { border: 'none' },
          '& .Mui-error': { color: 'error.text' },
        },
        textFieldProps?.sx ?? sx,
      )}
    />
  )
}
