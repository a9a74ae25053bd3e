import { type SxProps, styled, type Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import { type UIEvent, useRef, useState } from 'react'
import { styleMixins } from '#/components/layout/styleMixins'
import { scrollManner } from '#/shell/device/lessMotion'

/** Shows one child at a time; the browser scrolls it and lets it snap. */
export const SnapRow = styled('div')({
  display: 'flex',
  overflowX: 'auto',
  scrollSnapType: 'x mandatory',
  ...styleMixins.hideScrollbar,
  '& > *': { flex: '0 0 100%', width: '100%', scrollSnapAlign: 'center', scrollSnapStop: 'always' },
})

// Narrower than the row where its padding lets the neighbours show.
const slideWidth = (row: HTMLElement) => (row.firstElementChild ?? row).clientWidth

/** `<SnapRow {...row}>`: which slide it shows, and the way to its neighbours. */
export function useSnapRow() {
  const ref = useRef<HTMLDivElement>(null)
  const [index, setIndex] = useState(0)
  return {
    index,
    go: (step: number) =>
      ref.current?.scrollTo({ left: (index + step) * slideWidth(ref.current), behavior: scrollManner() }),
    row: {
      ref,
      onScroll: ({ currentTarget }: UIEvent<HTMLElement>) =>
        setIndex(Math.round(currentTarget.scrollLeft / slideWidth(currentTarget))),
    },
  }
}

export const SlideCounter = ({ index, count, sx }: { index: number; count: number; sx: SxProps<Theme> }) => (
  <Typography
    variant="subtitle2"
    component="span"
    sx={layerSx(
      { position: 'absolute', px: 2, borderRadius: '10px', bgcolor: 'rgba(0,0,0,0.5)', color: 'white' },
      sx,
    )}
  >
    {index + 1}/{count}
  </Typography>
)
