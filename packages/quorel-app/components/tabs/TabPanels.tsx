import Box from '@mui/material/Box'
import type { SxProps, Theme } from '@mui/material/styles'
import { type AriaAttributes, Children, type ReactNode } from 'react'

interface TabPanelProps extends AriaAttributes {
  id?: string
  index: number
  value: number
  sx?: SxProps<Theme>
  children?: ReactNode
}

export const TabPanel = ({ index, value, children, ...props }: TabPanelProps) => (
  <Box role="tabpanel" hidden={value !== index} {...props}>
    {value === index && children}
  </Box>
)

/** Draws the child at the position `value` alone. */
export const TabPanels = ({ value, sx = {}, children }: Pick<TabPanelProps, 'value' | 'sx' | 'children'>) => (
  <Box sx={sx}>
    {Children.map(children, (child, index) => (
      <TabPanel index={index} value={value}>
        {child}
      </TabPanel>
    ))}
  </Box>
)
