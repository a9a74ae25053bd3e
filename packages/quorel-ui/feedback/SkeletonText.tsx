import Skeleton, { type SkeletonProps } from '@mui/material/Skeleton'
import { layerSx } from '../theme/layerSx.ts'

interface SkeletonTextProps extends Pick<SkeletonProps, 'width' | 'variant' | 'sx'> {
  numberOfLine?: number
  lastWidth?: SkeletonProps['width']
}

export function SkeletonText({
  width = '100%',
  lastWidth = '100%',
  numberOfLine,
  variant,
  sx,
}: SkeletonTextProps) {
  const widths = numberOfLine ? [...Array(numberOfLine - 1).fill(width), lastWidth] : [width]

  return widths.map((lineWidth, index) => (
    <Skeleton
      key={index}
      variant={variant}
      width={lineWidth}
      sx={layerSx({ borderRadius: '2px', bgcolor: 'grey.100' }, sx)}
    />
  ))
}
