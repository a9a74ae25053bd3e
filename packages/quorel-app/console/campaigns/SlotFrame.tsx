import Stack from '@mui/material/Stack'
import type { ReactNode } from 'react'

type SlotFrameProps = { label: string; failed?: boolean; children: ReactNode }

/** The bordered card around one banner, or one card of an entry. */
export const SlotFrame = ({ label, failed, children }: SlotFrameProps) => (
  <Stack
    role="group"
    aria-label={label}
    sx={{ gap: 3, p: 4, border: 1, borderRadius: 2, borderColor: failed ? 'error.main' : 'grey.200' }}
  >
    {children}
  </Stack>
)
