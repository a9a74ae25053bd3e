import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { useRef, useState } from 'react'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'

export interface ImageCarouselProps {
  uris: string[]
  alt: string
}

const arrow = {
  position: 'absolute',
  top: 'calc(50% - 15px)',
  zIndex: 1,
  '&& svg': { color: 'white', fontSize: 64, filter: 'drop-shadow(0 0 4px rgba(0,0,0,0.4))' },
}

/** One picture at a time, with arrows and a counter. */
export function ImageCarousel({ uris, alt }: ImageCarouselProps) {
  const { t } = useTranslator('frame')
  const row = useRef<HTMLDivElement>(null)
  const [index, setIndex] = useState(0)
  const go = (step: number) =>
    row.current?.scrollTo({ left: (index + step) * row.current.clientWidth, behavior: 'smooth' })

  return (
    <Box sx={{ position: 'relative' }}>
      <Stack
        ref={row}
        direction="row"
        onScroll={({ currentTarget }) =>
          setIndex(Math.round(currentTarget.scrollLeft / currentTarget.clientWidth))
        }
        sx={{
          overflowX: 'auto',
          scrollSnapType: 'x mandatory',
          ...styleMixins.hideScrollbar,
        }}
      >
        {uris.map((uri) => (
          <Box
            key={uri}
            component="img"
            src={uri}
            alt={alt}
            loading="lazy"
            decoding="async"
            sx={{
              flex: '0 0 100%',
              width: 1,
              height: 469,
              objectFit: 'contain',
              bgcolor: 'grey.100',
              scrollSnapAlign: 'center',
              scrollSnapStop: 'always',
            }}
          />
        ))}
      </Stack>
      {index > 0 && (
        <IconButton.Prev
          size="large"
          aria-label={t('previousImage')}
          onClick={() => go(-1)}
          sx={{ ...arrow, left: 8 }}
        />
      )}
      {index < uris.length - 1 && (
        <IconButton.Next
          size="large"
          aria-label={t('nextImage')}
          onClick={() => go(1)}
          sx={{ ...arrow, right: 8 }}
        />
      )}
      <Typography
        variant="subtitle2"
        component="span"
        sx={{
          position: 'absolute',
          right: 12,
          bottom: 12,
          px: 2,
          borderRadius: '10px',
          bgcolor: 'rgba(0,0,0,0.5)',
          color: 'white',
        }}
      >
        {index + 1}/{uris.length}
      </Typography>
    </Box>
  )
}
