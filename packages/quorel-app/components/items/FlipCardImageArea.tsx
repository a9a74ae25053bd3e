import ButtonBase from '@mui/material/ButtonBase'
import { styled } from '@mui/material/styles'
import { Icons, ItemImageArea, ItemImageAreaSkeleton } from 'quorel-ui'
import { type ComponentProps, type MouseEventHandler, memo } from 'react'
import type { ItemImageAreaFragment } from '#/api/fragments/items.generated'
import { useTranslator } from '#/i18n/useTranslator'

/** A picture of the service, or one of our own, which has no smaller sizes. */
type Picture =
  | NonNullable<ItemImageAreaFragment['thumbnail']>['front']
  | { uri: string | undefined; mediumUri?: undefined }
type Thumbnail = { front: Picture | undefined; back: Picture } | null

interface FlipCardImageAreaProps {
  loading?: boolean
  imageAreaProps: Omit<ComponentProps<typeof ItemImageArea>, 'src'> & { thumbnail?: Thumbnail }
  flipProps?: { isFlipped?: boolean }
  btnPlay?: { type: 'front' | 'back'; onClick: MouseEventHandler }
}

const Stage = styled('div')({
  display: 'flex',
  justifyContent: 'center',
  perspective: '1000px',
  '& .turningCard': {
    display: 'grid',
    transformStyle: 'preserve-3d',
    transition: 'transform 600ms',
    '@media (prefers-reduced-motion)': { transition: 'none' },
  },
  '& [data-face]': {
    gridArea: '1 / 1',
    display: 'flex',
    backfaceVisibility: 'hidden',
    transform: 'rotateY(0deg)',
  },
  '& [data-face=back]': { transform: 'rotateY(180deg)' },
})

const Face = memo(ItemImageArea)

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
    <Stage>
      <div
        className="turningCard"
        style={{
          transform: `rotateY(${shown === 'back' ? 180 : 0}deg)`,
          width: imageArea.fullWidth ? '100%' : undefined,
        }}
      >
        {(['front', 'back'] as const).map((face) => (
          <div key={face} data-face={face} inert={face !== shown}>
            {loading ? (
              <ItemImageAreaSkeleton size={imageArea.size} />
            ) : (
              <Face {...imageArea} src={pictures[face]} />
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
          </div>
        ))}
      </div>
    </Stage>
  )
}
