import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { TinyPicture } from './TinyPicture'

/** A label with its value on the same line. */
export const ItemFact = (props: { label: string; picture?: string | null; children: ReactNode }) => (
  <Stack direction="row" sx={{ gap: 1, alignItems: 'center', flexShrink: 0 }}>
    <Typography variant="caption" sx={{ color: 'text.hint', mr: 1 }}>
      {props.label}
    </Typography>
    <TinyPicture src={props.picture} />
    <Typography variant="subtitle1" component="div" sx={{ display: 'flex', alignItems: 'center', gap: 1 }}>
      {props.children}
    </Typography>
  </Stack>
)
