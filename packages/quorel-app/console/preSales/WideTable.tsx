import Box from '@mui/material/Box'
import type { ReactNode } from 'react'
import { styleMixins } from '#/components/layout/styleMixins'

// One rule for thousands of plain cells.
const table = {
  width: 'max-content',
  minWidth: 1,
  borderCollapse: 'collapse',
  typography: 'caption',
  '& th, & td': { p: 2, borderBottom: 1, borderColor: 'grey.100', textAlign: 'left', whiteSpace: 'nowrap' },
  '& th': { color: 'text.secondary', bgcolor: 'grey.50' },
  '& td, & a > div': { maxWidth: 220, overflow: 'hidden', textOverflow: 'ellipsis' },
  // A link fills its cell, which needs a height to measure by.
  '& td:has(> a)': { height: '1px', p: 0 },
  '& td > a': {
    display: 'grid',
    alignContent: 'center',
    gap: 1,
    height: 1,
    boxSizing: 'border-box',
    p: 2,
    color: 'inherit',
    textDecoration: 'none',
  },
  '& td[colspan] > *': { position: 'sticky', left: 8, width: 'calc(100cqw - 16px)', whiteSpace: 'normal' },
  '& td[colspan]': { overflow: 'visible', textAlign: 'center' },
}

interface WideTableProps {
  label: string
  headings: string[]
  /** The table's body. */
  children: ReactNode
}

/** A table of one-line values that scrolls sideways. */
export const WideTable = ({ label, headings, children }: WideTableProps) => (
  <Box sx={{ overflowX: 'auto', containerType: 'inline-size', ...styleMixins.hideScrollbar }}>
    <Box component="table" aria-label={label} sx={table}>
      <thead>
        <tr>
          {headings.map((heading) => (
            <th key={heading}>{heading}</th>
          ))}
        </tr>
      </thead>
      {children}
    </Box>
  </Box>
)
