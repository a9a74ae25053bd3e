import type { TextFieldProps } from '../controls/TextField.tsx'
import { layerSx } from '../theme/layerSx.ts'

export const pickerFieldLook = (
  id: string,
  hasError: boolean,
  { sx, ...props }: TextFieldProps = {},
): TextFieldProps => ({
  id,
  fullWidth: true,
  ...props,
  sx: layerSx(
    {
      '& .MuiFormHelperText-root, & .MuiFormLabel-root': { color: hasError ? 'error.text' : 'grey.600' },
      ...(hasError && { '& .MuiOutlinedInput-notchedOutline': { borderColor: 'error.main' } }),
    },
    sx,
  ),
})
