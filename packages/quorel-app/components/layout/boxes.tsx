import Box, { type BoxProps } from '@mui/material/Box'
import type { ElementType } from 'react'

type Props = BoxProps & { component?: ElementType }

export const PlainBox = (props: Props) => <Box {...props} />

export const SectionBox = (props: Props) => <Box component="section" {...props} />

export const FormBox = (props: BoxProps<'form'>) => (
  <Box sx={{ bgcolor: 'background.default' }} noValidate {...props} component="form" />
)
