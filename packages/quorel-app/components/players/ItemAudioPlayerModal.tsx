import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { Fade, IconButton, Image } from 'quorel-ui'
import { memo } from 'react'
import type { HeldItem } from '#/components/items/itemRecords'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { ItemNotFound } from '#/components/viewer/parts'
import { useTranslator } from '#/i18n/useTranslator'
import { ItemAudioResourcePlayer } from './ItemAudioResourcePlayer'

type Props = { item?: HeldItem | null; open: boolean; onClose: () => void }

/** Plays while it is open, and goes on where it was left. */
export const ItemAudioPlayerModal = memo(function ItemAudioPlayerModal({ item, open, onClose }: Props) {
  const { t } = useTranslator('frame')
  const close = <IconButton.Close aria-label={t('close')} edge="start" onClick={onClose} />
  return (
    <FullScreenPageModal open={open} onClose={onClose} keepMounted>
      <BaseLayout header={{ type: 'modal', left: close }}>
        <Fade in={open} sx={{ height: 1 }}>
          {item ? <ItemAudioPlayerView item={item} open={open} /> : <ItemNotFound />}
        </Fade>
      </BaseLayout>
    </FullScreenPageModal>
  )
})

const ItemAudioPlayerView = ({ item, open }: { item: HeldItem; open: boolean }) => (
  <Stack component="section" sx={{ height: 1, px: 2, pb: 9, bgcolor: 'background.default' }}>
    <Stack spacing={9} sx={{ flex: 1, pt: '80px', pb: 5, alignItems: 'center' }}>
      <Image
        src={item.thumbnail?.front?.mediumUri || undefined}
        alt={item.title ?? ''}
        style={{ width: 146, height: 146, objectFit: 'contain' }}
      />
      <AudioWaveformGraphic />
    </Stack>
    <div>{item.resource && <ItemAudioResourcePlayer resource={item.resource} autoplay={open} />}</div>
  </Stack>
)

const barHeights = [
  6, 6, 6, 6, 9, 12, 12, 12, 12, 28, 44, 52, 60, 84, 84, 81, 66, 60, 52, 36, 20, 9, 12, 7, 25, 41, 33, 33, 33,
  25, 9, 12,
]

const bars = barHeights.map((height, index) => `M${index * 8} ${42 - height / 2}h2v${height}h-2z`).join('')

const AudioWaveformGraphic = () => (
  <Box component="svg" aria-hidden viewBox="0 0 250 84" sx={{ width: 250, height: 84, color: 'grey.100' }}>
    <path d={bars} fill="currentColor" />
  </Box>
)
