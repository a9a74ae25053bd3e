import { IconButton } from 'quorel-ui'
import type { ComponentProps } from 'react'

type ButtonProps = ComponentProps<typeof IconButton.Next>

const overSlides = {
  position: 'absolute',
  top: 'calc(50% - 15px)',
  zIndex: 1,
  '& svg': { fontSize: 64, color: 'common.white' },
} as const

export const CarouselNextButton = (props: ButtonProps) => (
  <IconButton.Next size="large" bgcolor="transparent" {...props} sx={{ ...overSlides, right: 8 }} />
)

export const CarouselPrevButton = (props: ButtonProps) => (
  <IconButton.Prev size="large" bgcolor="transparent" {...props} sx={{ ...overSlides, left: 8 }} />
)
