import type { ReactNode } from 'react'
import { chipColors, Label } from './Label'

export type PillTone = keyof typeof chipColors

/** Where an application or a listing stands. */
export const StatusPill = ({ tone, children }: { tone: PillTone; children: ReactNode }) => (
  <Label sx={{ ...chipColors[tone], px: 3, borderRadius: '10px' }}>{children}</Label>
)
