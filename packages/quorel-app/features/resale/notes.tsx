import Stack from '@mui/material/Stack'
import Typography, { type TypographyProps } from '@mui/material/Typography'
import { CautionText } from 'quorel-ui'
import type { ComponentProps, ReactNode } from 'react'
import { TitledSection } from '#/components/sections/TitledSection'

const asWritten = { whiteSpace: 'pre-line', overflowWrap: 'anywhere', wordBreak: 'auto-phrase' }

/** A titled section whose parts stand apart. */
export const Block = ({ children, ...section }: ComponentProps<typeof TitledSection>) => (
  <TitledSection {...section}>
    <Stack sx={{ gap: 3 }}>{children}</Stack>
  </TitledSection>
)

export const Text = (props: Omit<TypographyProps, 'sx'>) =>
  props.children ? <Typography variant="body2" {...props} sx={asWritten} /> : null

export const Note = ({ children }: { children: ReactNode }) => (
  <Text variant="caption" color="textSecondary" component="p">
    {children}
  </Text>
)

export const Banner = ({ children }: { children: string }) => (
  <CautionText hiddenIcon sx={{ p: 3, mb: 6, borderRadius: 1, ...asWritten }}>
    {children}
  </CautionText>
)

export const Bullets = ({ lines }: { lines: readonly ReactNode[] }) => (
  <Stack component="ul" sx={{ gap: 1, m: 0, pl: 5, listStyle: 'disc' }}>
    {lines.map((line, index) => (
      <Text key={index} component="li">
        {line}
      </Text>
    ))}
  </Stack>
)

export const Frame = ({ children }: { children: ReactNode }) => (
  <Stack sx={{ gap: 1, p: 3, border: 1, borderColor: 'grey.200', borderRadius: 1 }}>{children}</Stack>
)
