import Favorite from '@mui/icons-material/Favorite'
import FavoriteBorder from '@mui/icons-material/FavoriteBorder'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import { layerSx } from '../theme/layerSx.ts'

export function Like({ liked, filled, ...props }: SvgIconProps & { liked?: boolean; filled?: boolean }) {
  if (liked) return <Favorite {...props} sx={layerSx(props.sx ?? {}, { color: 'like.tap' })} />
  return filled ? <Favorite {...props} /> : <FavoriteBorder {...props} />
}
