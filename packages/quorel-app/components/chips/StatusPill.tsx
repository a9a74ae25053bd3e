import type { ReactNode } from 'react'
import { Label } from './Label'

const tones = {
  primary: { color: 'white', bgcolor: 'primary.main' },
  primaryDark: { color: 'white', bgcolor: 'primary.dark' },
  secondary: { color: 'white', bgcolor: 'secondary.main' },
  error: { color: 'white', bgcolor: 'error.main' },
  grey: { color: 'text.secondary', bgcolor: 'grey.300' },
  light: { color: 'text.secondary', bgcolor: 'grey.100' },
  pale: { color: 'text.disabled', bgcolor: 'grey.100' },
}

export type PillTone = keyof typeof tones

/** Where an application or a listing stands. */
export const StatusPill = ({ tone, children }: { tone: PillTone; children: ReactNode }) => (
  <Label sx={{ ...tones[tone], px: 3, borderRadius: '10px' }}>{children}</Label>
)
