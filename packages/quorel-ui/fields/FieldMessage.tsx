import Box from '@mui/material/Box'
import FormHelperText, { type FormHelperTextProps } from '@mui/material/FormHelperText'
import type { FieldError } from './fieldTypes.ts'

export interface DisplayCount {
  display?: boolean
  count?: number
  limit?: number
}

/** The line under an input. It keeps its height while it is empty, so that an error moves nothing. */
export function MessageLine({ error, displayCount }: { error?: FieldError; displayCount?: DisplayCount }) {
  return (
    <Box component="span" sx={{ display: 'flex', justifyContent: 'space-between', gap: 2 }}>
      <span aria-live="polite">{error?.message || '\u200b'}</span>
      {displayCount?.display && (
        <span>
          {displayCount.count || '-'}/{displayCount.limit}
        </span>
      )}
    </Box>
  )
}

/** The error under a group of controls, which takes no room without one. */
export function ErrorMessage({
  error,
  ...props
}: Omit<FormHelperTextProps, 'error'> & { error?: FieldError }) {
  return error?.message ? (
    <FormHelperText {...props} error role="alert">
      {error.message}
    </FormHelperText>
  ) : null
}
