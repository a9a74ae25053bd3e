import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import { styled } from '@mui/material/styles'
import { unstable_memoTheme as memoTheme } from '@mui/system'
import { figureFamily, Icons, narrowYen, SkeletonText } from 'quorel-ui'
import { type ComponentType, type MouseEventHandler, memo, useMemo } from 'react'
import { ItemPaymentType, ItemType } from '#/api/enumerations/items'
import { styleMixins } from '#/components/layout/styleMixins'
import { shownTogether } from '#/components/lists/shownTogether'
import { useTranslator } from '#/i18n/useTranslator'
import { useMoments } from '#/shell/data/clock'
import { generatePath, routes } from '#/shell/navigation/routes'
import { StoreItemStockLabel } from './StoreItemStockLabel'
import { isInResale, remainingStock, resaleMoments, type StoreItem, storeItemPrice } from './storeItem'

export const StoreItemCardSize = { SMALL: 'small', MEDIUM: 'medium' } as const
export type StoreItemCardSize = (typeof StoreItemCardSize)[keyof typeof StoreItemCardSize]

interface StoreItemCardProps {
  artistId: string
  item: StoreItem
  size?: StoreItemCardSize
  onClick?: MouseEventHandler<HTMLElement>
  collectionTitle?: string | null
}

const typeIcons: Partial<Record<ItemType, ComponentType<SvgIconProps>>> = {
  audio: Icons.Audio,
  video: Icons.Video,
  magazine: Icons.Magazine,
  merch: Icons.Merch,
  wallpaper: Icons.Wallpaper,
  ticket: Icons.Ticket,
}

function typeMarks({ type, isDownloadable, metadata }: StoreItem) {
  const uses = [
    isDownloadable && Icons.WallpaperDownload,
    metadata?.wallpaper?.isPrintEnabled && Icons.WallpaperPrinter,
  ].filter((icon) => !!icon)
  if (type === ItemType.Wallpaper && uses.length) return uses
  return [type && typeIcons[type]].filter((icon) => !!icon)
}

function TypeBadge({ item }: { item: StoreItem }) {
  const marks = typeMarks(item)
  if (!marks.length) return null
  return (
    <span className={marks.length > 1 ? 'marks several' : 'marks'}>
      {marks.map((Icon, index) => (
        <Icon key={index} />
      ))}
    </span>
  )
}

// One widget and one style for a whole card: with a widget for each of its parts, a phone can't draw it between frames.
const Card = styled(ButtonBase)(
  memoTheme(({ theme: { palette, spacing, shape, typography } }) => {
    const { grey, text, error, background } = palette
    const figure = { fontFamily: figureFamily(typography), fontWeight: 400 }
    return {
      display: 'flex',
      flexDirection: 'column',
      alignItems: 'stretch',
      justifyContent: 'flex-start',
      gap: spacing(1),
      width: 108,
      maxWidth: '100%',
      textAlign: 'start',
      color: text.primary,
      whiteSpace: 'pre-wrap',
      overflowWrap: 'anywhere',
      '& .picture': {
        position: 'relative',
        display: 'flex',
        height: 108,
        backgroundColor: grey[50],
        borderRadius: shape.borderRadius,
        // A picture that arrives lays out and layers nothing else anew.
        contain: 'strict',
      },
      '& img': {
        backgroundColor: grey[50],
        flexShrink: 0,
        width: 108,
        height: 108,
        objectFit: 'contain',
        // Those that wait to be shown together have come for the print alone.
        '@media print': { visibility: 'visible !important' },
      },
      '& .picture > svg': { position: 'absolute', right: 0, bottom: 0 },
      '& .marks': {
        position: 'absolute',
        top: 4,
        left: 4,
        display: 'flex',
        alignItems: 'center',
        justifyContent: 'space-evenly',
        width: 20,
        height: 20,
        borderRadius: 10,
        backgroundColor: background.default,
        '&.several': { width: 42 },
        '& > svg': { fontSize: 14 },
      },
      // The other corners are taken by the marks of the item.
      '& .resale': {
        ...typography.overline,
        position: 'absolute',
        bottom: 0,
        left: 0,
        padding: `${spacing(1)} ${spacing(2)}`,
        backgroundColor: 'rgba(0,0,0,0.72)',
        color: palette.white,
      },
      '& .collection': { ...typography.caption, color: text.secondary, ...styleMixins.lineCamp(1) },
      '& .title': { ...typography.subtitle1, ...styleMixins.lineCamp(2) },
      '& .price': {
        display: 'flex',
        alignItems: 'center',
        '& > svg': { marginRight: spacing(2), fontSize: 16 },
      },
      '& .amount': { ...typography.h4, ...figure },
      '& .yen': { ...figure, ...narrowYen, marginRight: spacing(1), fontSize: 18, lineHeight: 1 },
      '& .free': typography.h5,
      '& .stock': {
        ...typography.caption,
        display: 'flex',
        flexWrap: 'wrap',
        justifyContent: 'space-between',
        columnGap: spacing(1),
        color: text.secondary,
        whiteSpace: 'nowrap',
      },
      '& .left': { color: text.primary, '&.few': { color: error.text } },
      '&.small': {
        width: 80,
        '& .picture, & img': { height: 80 },
        '& img': { width: 80 },
        '& .price > svg': { marginRight: spacing(1), fontSize: 12 },
        '& .amount': { ...typography.subtitle1, ...figure },
        '& .yen': { fontSize: 14 },
        '& .free': typography.subtitle1,
      },
    }
  }),
) as typeof ButtonBase

export const StoreItemCard = memo(function StoreItemCard({
  artistId,
  item,
  size = 'medium',
  onClick,
  collectionTitle,
}: StoreItemCardProps) {
  const { t } = useTranslator('artistStore')
  const price = useMemo(() => storeItemPrice(item), [item])
  useMoments(resaleMoments(item))
  const isResale = isInResale(item)
  const isMedium = size === 'medium'
  const front = item.thumbnail?.front
  const picture = front?.mediumUri ?? front?.uri

  return (
    <Card
      className={size}
      href={generatePath(routes.ArtistStoreItemDetail, { artistId, itemId: item.id || '#' })}
      onClick={onClick}
    >
      {/* The small card shows no title, but screen readers get it. */}
      {!isMedium && <span role="img" aria-label={item.title ?? ''} style={{ position: 'absolute' }} />}
      <span className="picture">
        {picture && <img ref={shownTogether} loading="lazy" src={picture} alt="item_image" />}
        {isMedium && <TypeBadge item={item} />}
        {isResale && <span className="resale">{t('resale')}</span>}
        {item.nft?.chains && <Icons.Nft filledColor fontSize={isMedium ? 'large' : 'small'} />}
      </span>
      {collectionTitle && <span className="collection">{collectionTitle}</span>}
      {isMedium && <span className="title">{item.title}</span>}
      {price ? (
        <span className="price">
          {item.paymentType === ItemPaymentType.Cash ? <span className="yen">¥</span> : <Icons.Point />}
          <span className="amount">{price}</span>
        </span>
      ) : (
        <span className="free">{t('free')}</span>
      )}
      {isMedium && <StoreItemStockLabel item={item} remainingNumber={remainingStock(item)} />}
    </Card>
  )
})

export const StoreItemCardSkeletonSize = { SMALL: 'small', DEFAULT: 'default' } as const
export type StoreItemCardSkeletonSize =
  (typeof StoreItemCardSkeletonSize)[keyof typeof StoreItemCardSkeletonSize]

export const StoreItemCardSkeleton = ({ size = 'default' }: { size?: StoreItemCardSkeletonSize }) =>
  size === 'small' ? (
    <Skeleton variant="rectangular" width={60} height={96} />
  ) : (
    <Box sx={{ width: 104 }}>
      <Skeleton variant="rectangular" width={104} height={166} />
      <SkeletonText variant="small" width="50%" />
      <SkeletonText variant="small" width="30%" />
      <SkeletonText variant="medium" width="50%" />
    </Box>
  )
