import Skeleton from '@mui/material/Skeleton'
import { ImageArea, type ImageAreaProps, type ImageSize, sizeIn } from './ImageArea.tsx'

const sizes = {
  small: { width: 80, height: 80, icon: 'small' },
  medium: { width: 108, height: 108, icon: 'medium' },
} satisfies Record<string, ImageSize>

type StoreItemImageSize = keyof typeof sizes

export function StoreItemImageArea({
  size = 'medium',
  ...props
}: ImageAreaProps & { size?: StoreItemImageSize }) {
  return <ImageArea {...props} size={sizeIn(sizes, size)} />
}

export function StoreItemImageAreaSkeleton({ size = 'medium' }: { size?: StoreItemImageSize }) {
  const { width, height } = sizeIn(sizes, size)
  return <Skeleton variant="rectangular" width={width} height={height} sx={{ bgcolor: 'grey.100' }} />
}
