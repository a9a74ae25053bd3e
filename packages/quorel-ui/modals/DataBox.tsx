import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { Container } from '../displays/Layout.tsx'

interface DataRow {
  title: ReactNode
  value: ReactNode
}

interface DataBoxProps {
  main?: DataRow
  subs?: readonly DataRow[]
}

const row = {
  display: 'flex',
  flexDirection: { xs: 'column', md: 'row' },
  alignItems: { xs: 'flex-start', md: 'center' },
  justifyContent: 'space-between',
} as const

export function DataBox({ main, subs = [] }: DataBoxProps) {
  return (
    <Container sx={{ bgcolor: 'background.paper', borderRadius: '12px' }}>
      {main && (
        <Box sx={{ ...row, mb: { xs: 4, md: 3 } }}>
          <Typography variant="h3" component="div" sx={{ mb: { xs: 3, md: 0 } }}>
            {main.title}
          </Typography>
          <Typography variant="h2" component="div">
            {main.value}
          </Typography>
        </Box>
      )}
      {subs.map(({ title, value }, index) => (
        <Box key={index} sx={{ ...row, mb: { xs: 3, md: 0 } }}>
          <Typography variant="body2">{title}</Typography>
          <Typography variant="subtitle1">{value}</Typography>
        </Box>
      ))}
    </Container>
  )
}
