import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { BaseLayout } from './BaseLayout'
import { PageMeta } from './PageMeta'
import { StepButtons, type StepButtonsProps } from './StepButtons'

export interface ResultPageProps extends StepButtonsProps {
  /** Of the header. */
  title?: string
  heading?: string
  text?: string
  /** Stands between the text and the buttons. */
  children?: ReactNode
}

// A message alone stands in the middle of the screen.
const centred = {
  '& > main': { display: 'flex', flexDirection: 'column', justifyContent: 'center' },
} as const

/** The end of a purchase, an application or a cancellation. It has no way back, only ways on. */
export const ResultPage = ({ title, heading, text, children, ...buttons }: ResultPageProps) => (
  <BaseLayout margin header={{ title }} sx={children === undefined ? centred : undefined}>
    <PageMeta />
    <Stack sx={{ gap: 4, py: 9 }}>
      {heading && (
        <Typography variant="h3" component="h2" align="center">
          {heading}
        </Typography>
      )}
      {text && (
        <Typography variant="body2" align="center" sx={{ whiteSpace: 'pre-line' }}>
          {text}
        </Typography>
      )}
      {children}
    </Stack>
    <StepButtons {...buttons} />
  </BaseLayout>
)
