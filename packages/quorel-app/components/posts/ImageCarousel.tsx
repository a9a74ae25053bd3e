import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import { IconButton } from 'quorel-ui'
import { useEffect, useState } from 'react'
import { SlideCounter, SnapRow, useSnapRow } from '#/components/media/SnapRow'
import { PictureViewer, preparePictureViewer } from '#/components/viewer/PictureViewer'
import { useTranslator } from '#/i18n/useTranslator'

interface ImageCarouselProps {
  uris: string[]
  alt: string
}

const slide = {
  height: 469,
  bgcolor: 'grey.100',
  '& img': { width: 1, height: 1, objectFit: 'contain' },
}

const arrow = {
  position: 'absolute',
  top: 'calc(50% - 15px)',
  zIndex: 1,
  '&& svg': { color: 'white', fontSize: 64, filter: 'drop-shadow(0 0 4px rgba(0,0,0,0.4))' },
}

/** One picture at a time, with arrows and a counter. A tap shows it on the whole screen. */
export function ImageCarousel({ uris, alt }: ImageCarouselProps) {
  const { t } = useTranslator('frame')
  const { index, go, row } = useSnapRow()
  const [enlarged, setEnlarged] = useState<string>()
  useEffect(() => void preparePictureViewer(), [])

  return (
    <Box sx={{ position: 'relative' }}>
      <SnapRow {...row}>
        {uris.map((uri) => (
          <ButtonBase key={uri} onClick={() => setEnlarged(uri)} sx={slide}>
            <img src={uri} alt={alt || t('player:enlarge')} loading="lazy" decoding="async" />
          </ButtonBase>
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
      <PictureViewer uri={enlarged} onClose={() => setEnlarged(undefined)} />
    </Box>
  )
}
