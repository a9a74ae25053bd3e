import Stack from '@mui/material/Stack'
import type { ReactNode } from 'react'
import { TitledSection } from '#/components/sections/TitledSection'

/** A section of an application, its blocks set apart and in line with the title. */
export const TitledBlock = ({ title, children }: { title: string; children: ReactNode }) => (
  <TitledSection title={title}>
    <Stack sx={{ gap: 8, px: 3 }}>{children}</Stack>
  </TitledSection>
)
