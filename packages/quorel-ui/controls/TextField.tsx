import MuiTextField, { type TextFieldProps as MuiTextFieldProps } from '@mui/material/TextField'
import { layerSx } from '../theme/layerSx.ts'

export type TextFieldProps = Omit<MuiTextFieldProps, 'variant'> & { variant?: MuiTextFieldProps['variant'] }

// Safari's own time input can't be emptied or styled.
const hasUsableTimeInput = () =>
  !/safari/i.test(navigator.userAgent) || /chrome|android/i.test(navigator.userAgent)

export function TextField({ type, sx, inputMode, autoCapitalize, slotProps, ...props }: TextFieldProps) {
  return (
    <MuiTextField
      {...props}
      type={type === 'time' && !hasUsableTimeInput() ? 'text' : type}
      // The keyboard looks at the input itself, the rest goes to the box around it.
      slotProps={{ ...slotProps, htmlInput: { inputMode, autoCapitalize, ...slotProps?.htmlInput } }}
      sx={layerSx(
        {
          minHeight: 0,
          mt: 2,
          mb: 5,
          '& .MuiInputBase-root': { bgcolor: 'grey.50', borderRadius: '4px' },
          '& .MuiInputBase-input': { px: 4, py: 3 },
          '& .MuiInputBase-multiline': { p: 0 },
        },
        sx,
      )}
    />
  )
}
