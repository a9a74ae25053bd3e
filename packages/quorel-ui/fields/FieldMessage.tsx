import Box from '@mui/material/Box'
import type { FieldError } from './fieldTypes.ts'

export interface DisplayCount {
  display?: boolean
  count?: number
  limit?: number
}

interface FieldMessageProps {
  error?: FieldError
  displayCount?: DisplayCount
}

/** The line under a field. It keeps its height while it is empty, so that an error moves nothing. */
export function FieldMessage({ error, displayCount }: FieldMessageProps) {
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
