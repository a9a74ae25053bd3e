import Box from '@mui/material/Box'
import { useState } from 'react'
import { PageReader, type ReaderManner } from './pages/PageReader'
import type { ReaderProps } from './readerProps'

const manner: ReaderManner = {
  record: 'pictures',
  reach: 2,
  startsWithControls: true,
  followsSliderBelow: 100,
  pairsPagesSideways: true,
  beforeLink: 'close',
}

/** A magazine whose pages are pictures. They run from right to left, whatever its direction says. */
export default function MangaPlayer(props: ReaderProps) {
  const { resources } = props.item
  // A stored item may not have its pages yet.
  const pageCount = resources === undefined ? undefined : (resources?.length ?? 0)
  return (
    <PageReader
      {...props}
      manner={manner}
      isRightToLeft
      pageCount={pageCount}
      renderPage={(index) => <MangaPage src={resources?.[index]?.mediumUri || undefined} index={index} />}
    />
  )
}

function MangaPage({ src, index }: { src?: string; index: number }) {
  const [isLoading, setLoading] = useState(!!src)
  const settle = () => setLoading(false)
  return (
    <Box
      component="img"
      src={src}
      alt={String(index + 1)}
      draggable={false}
      aria-busy={isLoading}
      onLoad={settle}
      onError={settle}
      sx={{
        display: 'block',
        width: 1,
        height: 1,
        mx: 'auto',
        objectFit: 'contain',
        '@media (orientation: landscape)': { maxWidth: '50vw', objectPosition: index % 2 ? 'right' : 'left' },
      }}
    />
  )
}
