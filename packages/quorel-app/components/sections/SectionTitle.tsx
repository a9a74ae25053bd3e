import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { TextLink } from 'quorel-ui'
import type { ReactNode } from 'react'

/** The title of a list that runs downward, with a link to the full one. */
export const SectionTitle = ({ children, listHref, trans, mb = 4 }: SectionTitleProps) => (
  <Stack direction="row" spacing={4} sx={{ alignItems: 'center', justifyContent: 'space-between', mb }}>
    <Typography variant="h3" component="h2">
      {children}
    </Typography>
    {listHref && (
      <TextLink href={listHref} variant="h5" color="primary" sx={{ flexShrink: 0 }}>
        {trans}
      </TextLink>
    )}
  </Stack>
)

interface SectionTitleProps {
  children: ReactNode
  listHref?: string
  /** Text of the link. */
  trans?: ReactNode
  mb?: number
}
