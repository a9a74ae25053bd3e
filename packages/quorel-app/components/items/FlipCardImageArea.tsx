import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import { Icons, ItemImageArea, ItemImageAreaSkeleton } from 'quorel-ui'
import type { ComponentProps, MouseEventHandler } from 'react'
import { useTranslator } from '#/i18n/useTranslator'

type Picture = { uri?: string | null; mediumUri?: string | null } | null
type Thumbnail = { front?: Picture; back?: Picture } | null

interface FlipCardImageAreaProps {
  loading?: boolean
  imageAreaProps: Omit<ComponentProps<typeof ItemImageArea>, 'src'> & { thumbnail?: Thumbnail }
  flipProps?: { isFlipped?: boolean }
  btnPlay?: { type: 'front' | 'back'; onClick: MouseEventHandler }
}

/** A card without a back shows its front on both faces. */
function facesOf(thumbnail?: Thumbnail) {
  const front = thumbnail?.front?.mediumUri || thumbnail?.front?.uri || ''
  return { front, back: thumbnail?.back?.mediumUri || thumbnail?.back?.uri || front }
}

/** A card that shows its back while `isFlipped`. */
export function FlipCardImageArea({ loading, imageAreaProps, flipProps, btnPlay }: FlipCardImageAreaProps) {
  const { t } = useTranslator('frame')
  const { thumbnail, ...imageArea } = imageAreaProps
  const pictures = facesOf(thumbnail)
  const shown = flipProps?.isFlipped ? 'back' : 'front'

  return (
    <Box sx={{ display: 'flex', justifyContent: 'center', perspective: '1000px' }}>
      <Box
        style={{ transform: `rotateY(${shown === 'back' ? 180 : 0}deg)` }}
        sx={{
          display: 'grid',
          width: imageArea.fullWidth ? 1 : undefined,
          transformStyle: 'preserve-3d',
          transition: 'transform 600ms',
          '@media (prefers-reduced-motion)': { transition: 'none' },
        }}
      >
        {(['front', 'back'] as const).map((face) => (
          <Box
            key={face}
            data-face={face}
            inert={face !== shown}
            sx={{
              gridArea: '1 / 1',
              display: 'flex',
              backfaceVisibility: 'hidden',
              transform: `rotateY(${face === 'back' ? 180 : 0}deg)`,
            }}
          >
            {loading ? (
              <ItemImageAreaSkeleton size={imageArea.size} />
            ) : (
              <ItemImageArea {...imageArea} src={pictures[face]} />
            )}
            {!loading && btnPlay?.type === face && (
              <ButtonBase
                aria-label={t('play')}
                onClick={btnPlay.onClick}
                sx={{
                  position: 'absolute',
                  inset: 0,
                  m: 'auto',
                  width: 72,
                  height: 72,
                  borderRadius: '50%',
                  bgcolor: 'rgba(0,0,0,0.55)',
                }}
              >
                <Icons.AudioPlay
                  color="white"
                  sx={{ fontSize: 64, filter: 'drop-shadow(0 0 4px rgba(0,0,0,0.4))' }}
                />
              </ButtonBase>
            )}
          </Box>
        ))}
      </Box>
    </Box>
  )
}
