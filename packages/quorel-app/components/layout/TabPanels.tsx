import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import { Children, type ReactNode } from 'react'

interface TabPanelProps {
  index: number
  value: number
  sx?: SxProps<Theme>
  children?: ReactNode
}

export const TabPanel = ({ index, value, sx, children }: TabPanelProps) => (
  <Box role="tabpanel" hidden={value !== index} sx={sx}>
    {value === index && children}
  </Box>
)

/** Draws the child at the position `value` alone. */
export const TabPanels = ({ value, sx = {}, children }: Omit<TabPanelProps, 'index'>) => (
  <Box sx={sx}>
    {Children.map(children, (child, index) => (
      <TabPanel index={index} value={value}>
        {child}
      </TabPanel>
    ))}
  </Box>
)
