import Stack from '@mui/material/Stack'
import { IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { ResourceFragment } from '#/api/fragments/common.generated'
import { FlipCardImageArea } from '#/components/items/FlipCardImageArea'
import type { HeldItem, Holding } from '#/components/items/itemRecords'
import { heightBelowHeader, safeAreaInsets } from '#/components/layout/styleMixins'
import { AudioPlayButton } from '#/components/players/AudioPlayButton'
import { useKeptFocus } from '#/components/players/useKeptFocus'
import { ItemImageToolbar } from '#/components/viewer/ItemImageToolbar'
import { useTranslator } from '#/i18n/useTranslator'
import { OwnedItemActionBar } from './OwnedItemActionBar'
import { OwnedItemSummary } from './OwnedItemSummary'
import type { OwnedItemActionBarProps } from './ownedItemActions'

/** What the screen gives the body of every type of item. */
export interface OwnedItemBodyProps {
  loading?: boolean
  portfolio?: Holding | null
  isFlipped: boolean
  onReverseThumbnail: () => void
  onOpenFullScreen: () => void
  onOpenMultipleImage: () => void
  onClickProtectUserItem?: () => unknown
}

interface OwnedItemFrameProps extends OwnedItemBodyProps {
  /** Puts a play button on the card's back. */
  onPlay?: () => void
  /** The row of round buttons; without it, one that turns the card. False leaves the row out. */
  buttons?: ReactNode
  /** What only this type of item offers in the action bar. */
  actions?: Partial<OwnedItemActionBarProps>
  /** Stands under the row of buttons. */
  children?: ReactNode
}

/** An owned item on a page with a header and no side margins. */
export function OwnedItemFrame({ onPlay, buttons, actions, children, ...body }: OwnedItemFrameProps) {
  const { portfolio } = body
  const item = portfolio?.item
  return (
    <Stack sx={{ minHeight: `calc(${heightBelowHeader} - ${safeAreaInsets.safeAreaBottom})` }}>
      <Stack spacing={5} sx={{ flex: 1, px: 5, py: 2, alignItems: 'center', justifyContent: 'center' }}>
        <ItemFaces {...body} item={item} onPlay={onPlay} />
        <OwnedItemSummary portfolio={portfolio} />
        {buttons !== false && (
          <Stack direction="row" sx={{ gap: 4, alignItems: 'center' }}>
            {buttons ?? <TurnCardButton {...body} />}
          </Stack>
        )}
        {children}
      </Stack>
      <OwnedItemActionBar
        itemId={item?.id ?? ''}
        artistId={item?.issuedArtist?.id ?? ''}
        sku={item?.sku}
        commentCount={item?.commentCount}
        relatedMissions={item?.relatedMissions}
        isUserProtected={portfolio?.isUserProtected}
        issuableNft={!!item?.nft?.chains}
        onClickProtectUserItem={body.onClickProtectUserItem}
        {...actions}
      />
    </Stack>
  )
}

type ItemFacesProps = Pick<
  OwnedItemBodyProps,
  'loading' | 'isFlipped' | 'onReverseThumbnail' | 'onOpenFullScreen' | 'onOpenMultipleImage'
> & { item?: Pick<HeldItem, 'thumbnail' | 'thumbnailType' | 'images'> | null; onPlay?: () => void }

/** The large card that turns over, under its toolbar. */
export const ItemFaces = ({
  item,
  loading,
  isFlipped,
  onPlay,
  onReverseThumbnail,
  onOpenFullScreen,
  onOpenMultipleImage,
}: ItemFacesProps) => (
  <Stack spacing={2}>
    <ItemImageToolbar
      onOpenFullScreen={onOpenFullScreen}
      onOpenMultipleImage={onOpenMultipleImage}
      numberImage={item?.images?.length}
    />
    <FlipCardImageArea
      loading={loading}
      flipProps={{ isFlipped }}
      imageAreaProps={{
        thumbnail: item?.thumbnail,
        size: item?.thumbnailType === 'square' ? 'x-large-square' : 'x-large',
        onClick: onReverseThumbnail,
      }}
      btnPlay={onPlay && { type: 'back', onClick: onPlay }}
    />
  </Stack>
)

/** The look of an `IconButton` in the frame's row. */
export const roundButton = { size: 'small', bgcolor: 'primary.main', color: 'white' } as const

type TurnCardButtonProps = Pick<OwnedItemBodyProps, 'isFlipped' | 'onReverseThumbnail'> & {
  /** While the front is up: tells what waits on the back. */
  Front?: typeof IconButton.Rotate
}

export function TurnCardButton({ isFlipped, onReverseThumbnail, Front }: TurnCardButtonProps) {
  const { t } = useTranslator('player')
  const keepFocus = useKeptFocus()
  const Turn = (!isFlipped && Front) || IconButton.Rotate
  return <Turn {...roundButton} ref={keepFocus} aria-label={t('turnCard')} onClick={onReverseThumbnail} />
}

/** Plays the item's sound; without one it turns the card. */
export const SoundOrTurnButton = ({
  sound,
  ...card
}: TurnCardButtonProps & { sound?: ResourceFragment | null }) =>
  sound ? (
    <AudioPlayButton resource={sound} bgcolor={roundButton.bgcolor} color={roundButton.color} />
  ) : (
    <TurnCardButton {...card} />
  )
