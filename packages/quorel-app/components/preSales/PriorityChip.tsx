import type { ReactNode } from 'react'
import { Label } from '#/components/chips/Label'

/** A wish's rank. */
export const PriorityChip = ({ children }: { children: ReactNode }) => (
  <Label sx={{ border: 1, color: 'primary.main' }}>{children}</Label>
)
