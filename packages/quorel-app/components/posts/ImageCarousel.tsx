import Box from '@mui/material/Box'
import { IconButton } from 'quorel-ui'
import { SlideCounter, SnapRow, useSnapRow } from '#/components/media/SnapRow'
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
  const { index, go, row } = useSnapRow()

  return (
    <Box sx={{ position: 'relative' }}>
      <SnapRow {...row}>
        {uris.map((uri) => (
          <Box
            key={uri}
            component="img"
            src={uri}
            alt={alt}
            loading="lazy"
            decoding="async"
            sx={{ height: 469, objectFit: 'contain', bgcolor: 'grey.100' }}
          />
        ))}
      </SnapRow>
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
      <SlideCounter index={index} count={uris.length} sx={{ right: 12, bottom: 12 }} />
    </Box>
  )
}
