import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Image } from 'quorel-ui'
import { useState } from 'react'
import type { ItemDescriptionFragment } from '#/api/fragments/items.generated'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { ItemNotFound, ViewerCloseButton } from './parts'

export type ItemImage = NonNullable<ItemDescriptionFragment['images']>[number]

type Props = { images?: readonly (ItemImage | null)[] | null; onClose: () => void }

export const ItemImageGallery = ({ images, onClose }: Props) => (
  <BaseLayout header={{ left: <ViewerCloseButton onClose={onClose} /> }}>
    {images?.length ? <Pictures images={images} /> : <ItemNotFound />}
  </BaseLayout>
)

const addressOf = (image?: ItemImage | null) => image?.mediumUri || undefined

function Pictures({ images }: { images: readonly (ItemImage | null)[] }) {
  const { t } = useTranslator('player')
  const [selected, setSelected] = useState(0)
  const caption = images[selected]?.caption
  return (
    <Stack spacing={4} sx={{ py: 4 }}>
      <Image
        src={addressOf(images[selected])}
        alt={caption ?? ''}
        style={{ width: '100%', height: 375, objectFit: 'contain' }}
      />
      <Stack direction="row" spacing={4} sx={{ px: 5, alignItems: 'flex-start' }}>
        <Typography variant="body2" sx={{ flex: 1, minWidth: 0, overflowWrap: 'anywhere' }}>
          {caption}
        </Typography>
        <Typography
          variant="subtitle2"
          component="output"
          sx={{ px: 3, py: '2px', borderRadius: '40px', bgcolor: '#222', color: 'white' }}
        >
          {selected + 1}/{images.length}
        </Typography>
      </Stack>
      <Box sx={{ display: 'flex', gap: 2, px: 5, overflowX: 'auto', ...styleMixins.hideScrollbar }}>
        {images.map((image, index) => (
          <ButtonBase
            key={index}
            aria-label={t('image', { number: index + 1 })}
            aria-pressed={index === selected}
            onClick={() => setSelected(index)}
            sx={{
              flex: 'none',
              width: 42,
              height: 42,
              '& img': { width: 40, height: 40, objectFit: 'cover' },
              '&[aria-pressed=true]': {
                border: 2,
                borderColor: 'primary.main',
                '& img': { width: 38, height: 38 },
              },
            }}
          >
            <Image src={addressOf(image)} alt="" loading="lazy" />
          </ButtonBase>
        ))}
      </Box>
    </Stack>
  )
}
