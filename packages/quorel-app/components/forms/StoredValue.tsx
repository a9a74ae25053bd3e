import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import { FailureLine } from '#/components/states/FailureLine'
import type { Loaded } from '#/shell/data/useLoaded'
import { KnownValue } from './KnownValue'

interface StoredValueProps {
  title: string
  of: Loaded<unknown>
  /** Says that the service holds none. */
  emptyText: string
  /** As many as the value has, so that the form under it stays in place. */
  lines: number
  /** For a second value of the same answer. */
  hideFailure?: boolean
  children?: string | null
}

/** What the service holds already, above the form that replaces it. */
export const StoredValue = ({ title, of, emptyText, lines, hideFailure, children }: StoredValueProps) => (
  <>
    {!hideFailure && <FailureLine error={of.error} />}
    <KnownValue title={title}>
      <Box
        component="span"
        sx={{ display: 'block', minHeight: `${lines}lh`, ...(!children && { color: 'text.secondary' }) }}
      >
        {of.status === 'ready' ? children || emptyText : <Skeleton width="70%" />}
      </Box>
    </KnownValue>
  </>
)
