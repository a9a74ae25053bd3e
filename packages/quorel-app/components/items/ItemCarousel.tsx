import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { IconButton, ItemImageArea } from 'quorel-ui'
import { SlideCounter, SnapRow, useSnapRow } from '#/components/media/SnapRow'
import { useTranslator } from '#/i18n/useTranslator'
import type { DetailedItem } from './itemRecords'

/** A variant's picture takes the place of the item's front. */
export const slidesOf = (
  item?: Pick<DetailedItem, 'thumbnail' | 'images'> | null,
  unitPicture?: string | null,
) =>
  [
    { src: unitPicture || item?.thumbnail?.front?.mediumUri, caption: null },
    ...(item?.images ?? []).map((image) => ({ src: image?.mediumUri, caption: image?.caption })),
  ].filter(({ src }) => src)

const arrow = { position: 'absolute', top: 'calc(50% - 22px)' }

export function ItemCarousel({ slides, noItem }: { slides: ReturnType<typeof slidesOf>; noItem?: boolean }) {
  const { t } = useTranslator('frame')
  const { index, go, row } = useSnapRow()
  return (
    <Box sx={{ position: 'relative' }}>
      <SnapRow {...row}>
        {slides.map(({ src, caption }, place) => (
          <Box key={place} sx={{ position: 'relative', display: 'flex' }}>
            <ItemImageArea src={src} size="large" fullWidth noItem={noItem} />
            {caption && (
              <Typography
                variant="caption"
                sx={{
                  position: 'absolute',
                  inset: 'auto 0 0',
                  px: 3,
                  py: 2,
                  color: 'white',
                  bgcolor: '#0009',
                }}
              >
                {caption}
              </Typography>
            )}
          </Box>
        ))}
      </SnapRow>
      {slides.length > 1 && (
        <>
          <SlideCounter index={index} count={slides.length} sx={{ top: 0, right: 0 }} />
          <IconButton.Prev
            size="medium"
            aria-label={t('previousImage')}
            disabled={index === 0}
            onClick={() => go(-1)}
            sx={{ ...arrow, left: -12 }}
          />
          <IconButton.Next
            size="medium"
            aria-label={t('nextImage')}
            disabled={index >= slides.length - 1}
            onClick={() => go(1)}
            sx={{ ...arrow, right: -12 }}
          />
        </>
      )}
    </Box>
  )
}
