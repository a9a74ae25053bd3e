import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import type { SxProps, Theme } from '@mui/material/styles'
import type { MouseEventHandler } from 'react'
import { Question } from '../icons/icons.ts'

export interface ImageSize {
  width: number
  height?: number
  icon?: SvgIconProps['fontSize']
}

export interface ImageAreaProps {
  src?: string | null
  noItem?: boolean
  fullWidth?: boolean
  href?: string
  onClick?: MouseEventHandler<HTMLElement>
  alignItems?: 'center' | 'flex-start' | 'flex-end' | 'start' | 'end' | 'stretch' | 'baseline'
}

export const sizeIn = (sizes: Record<string, ImageSize>, size: string): ImageSize =>
  sizes[size] ?? { width: 95 }

export function ImageArea({
  size: { width, height, icon },
  src,
  noItem,
  fullWidth,
  href,
  onClick,
  alignItems = 'center',
}: ImageAreaProps & { size: ImageSize }) {
  const sx: SxProps<Theme> = {
    position: 'relative',
    display: 'inline-flex',
    // On the baseline, the line around it would grow once the picture has come.
    verticalAlign: 'top',
    flexShrink: 0,
    justifyContent: 'center',
    width: fullWidth ? '100%' : width,
    height,
    alignItems,
  }
  const content = (
    <>
      {src && (
        <Box
          component="img"
          src={src}
          alt="item_image"
          sx={{
            width: '100%',
            // As high as its area from the start where it stands in the middle: nothing is laid out anew as it comes.
            ...(height && alignItems === 'center' ? { height: '100%' } : { maxHeight: height ?? '100%' }),
            objectFit: 'contain',
            objectPosition: 'center',
            opacity: noItem ? 0.05 : 1,
          }}
        />
      )}
      {noItem && (
        <Question
          fontSize={icon}
          sx={{
            position: 'absolute',
            top: '50%',
            left: '50%',
            transform: 'translate(-50%, -50%)',
            color: 'grey.600',
          }}
        />
      )}
    </>
  )
  if (href || onClick)
    return (
      <ButtonBase {...(href && { href })} onClick={onClick} sx={sx}>
        {content}
      </ButtonBase>
    )
  // Cards that are links themselves hold this area: no button inside a link.
  return (
    <Box component="span" sx={sx}>
      {content}
    </Box>
  )
}
