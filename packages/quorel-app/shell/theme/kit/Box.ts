import { unstable_styleFunctionSx as styleFunctionSx } from '@mui/system'
import type { ElementType } from 'react'
import { type Look, type Props, useLook } from './look'

const styles = [styleFunctionSx] as unknown as Look['styles']

type BoxProps = Props & { component?: ElementType; className?: string }

export default function Box({ component = 'div', className, sx, ...props }: BoxProps) {
  const classes = className ? `${className} MuiBox-root` : 'MuiBox-root'
  return useLook(component, props, { styles, follows: 'Box', sx, className: classes })
}
