import InputAdornment from '@mui/material/InputAdornment'
import MuiTextField from '@mui/material/TextField'
import { Search as SearchIcon } from '../icons/icons.ts'
import { layerSx } from '../theme/layerSx.ts'
import type { TextFieldProps } from './TextField.tsx'

export function Search({ sx, slotProps, ...props }: TextFieldProps) {
  return (
    <MuiTextField
      type="search"
      {...props}
      slotProps={{
        ...slotProps,
        htmlInput: { 'aria-label': props.placeholder, ...slotProps?.htmlInput },
        input: {
          startAdornment: (
            <InputAdornment position="start">
              <SearchIcon sx={{ fontSize: 16 }} />
            </InputAdornment>
          ),
        },
      }}
      sx={layerSx(
        {
          bgcolor: 'grey.50',
          borderRadius: 22,
          minHeight: 0,
          '& .MuiInputBase-root': { bgcolor: 'transparent' },
          '& .MuiInputBase-root > .MuiInputBase-input': { pl: 0 },
          '& .MuiOutlinedInput-notchedOutline': { border: 'none' },
        },
        sx,
      )}
    />
  )
}
