import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { styled } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { TinyPicture } from './TinyPicture'

/** Facts side by side, as many as there is room for. */
export const ItemFacts = styled(Box)({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'center',
  columnGap: 20,
  maxWidth: '100%',
})

/** A label with its value on the same line. */
export const ItemFact = (props: { label: string; picture?: string | null; children: ReactNode }) => (
  <Stack direction="row" sx={{ gap: 1, alignItems: 'center', minWidth: 0 }}>
    <Typography variant="caption" sx={{ color: 'text.hint', mr: 1, flexShrink: 0 }}>
      {props.label}
    </Typography>
    <TinyPicture src={props.picture} />
    <Typography variant="subtitle1" component="div" sx={{ display: 'flex', alignItems: 'center', gap: 1 }}>
      {props.children}
    </Typography>
  </Stack>
)
