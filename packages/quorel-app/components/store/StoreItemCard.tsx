import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import Typography from '@mui/material/Typography'
import { Icons, PointDisplay, SkeletonText, StoreItemImageArea } from 'quorel-ui'
import { type ComponentType, type MouseEventHandler, memo, useEffect, useMemo } from 'react'
import { ItemPaymentType, ItemType } from '#/api/enumerations/items'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { useMoments } from '#/shell/data/clock'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useAnalytics } from '#/shell/services/analytics'
import { storeItemEntry } from '#/shell/services/analyticsItems'
import { StoreItemStockLabel } from './StoreItemStockLabel'
import { isInResale, remainingStock, resaleMoments, type StoreItem, storeItemPrice } from './storeItem'

export const StoreItemCardSize = { SMALL: 'small', MEDIUM: 'medium' } as const
export type StoreItemCardSize = (typeof StoreItemCardSize)[keyof typeof StoreItemCardSize]

interface StoreItemCardProps {
  artistId: string
  item: StoreItem
  size?: StoreItemCardSize
  /** Reports that the item was seen. */
  trackView?: boolean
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
    <Box
      component="span"
      sx={{
        position: 'absolute',
        top: 4,
        left: 4,
        display: 'flex',
        alignItems: 'center',
        justifyContent: 'space-evenly',
        width: marks.length > 1 ? 42 : 20,
        height: 20,
        borderRadius: '10px',
        bgcolor: 'background.default',
      }}
    >
      {marks.map((Icon, index) => (
        <Icon key={index} sx={{ fontSize: 14 }} />
      ))}
    </Box>
  )
}

function useTrackView(item: StoreItem | false) {
  const { analytics } = useAnalytics()
  useEffect(() => {
    if (!item) return
    analytics?.track('view_item', {
      currency: 'JPY',
      value: item.price,
      items: [storeItemEntry(item, { page: 1, artistId: item.issuedArtist?.id })],
    })
  }, [analytics, item])
}

export const StoreItemCard = memo(function StoreItemCard({
  artistId,
  item,
  size = 'medium',
  trackView = false,
  onClick,
  collectionTitle,
}: StoreItemCardProps) {
  const { t } = useTranslator('artistStore')
  useTrackView(trackView && item)
  const price = useMemo(() => storeItemPrice(item), [item])
  useMoments(resaleMoments(item))
  const isResale = isInResale(item)
  const isMedium = size === 'medium'
  const front = item.thumbnail?.front

  return (
    <ButtonBase
      href={generatePath(routes.ArtistStoreItemDetail, { artistId, itemId: item.id || '#' })}
      onClick={onClick}
      sx={{
        display: 'flex',
        flexDirection: 'column',
        alignItems: 'stretch',
        justifyContent: 'flex-start',
        gap: 1,
        width: isMedium ? 108 : 80,
        maxWidth: 1,
        textAlign: 'start',
      }}
    >
      {/* The small card shows no title, but screen readers get it. */}
      {!isMedium && <span role="img" aria-label={item.title ?? ''} style={{ position: 'absolute' }} />}
      <Box
        sx={{
          position: 'relative',
          display: 'flex',
          bgcolor: 'grey.50',
          borderRadius: 1,
          overflow: 'hidden',
        }}
      >
        <StoreItemImageArea size={size} src={front?.mediumUri ?? front?.uri} />
        {isMedium && <TypeBadge item={item} />}
        {isResale && (
          <Typography
            variant="overline"
            sx={{
              position: 'absolute',
              // The other corners are taken by the marks of the item.
              bottom: 0,
              left: 0,
              px: 2,
              py: 1,
              bgcolor: 'rgba(0,0,0,0.72)',
              color: 'white',
            }}
          >
            {t('resale')}
          </Typography>
        )}
        {item.nft?.chains && (
          <Icons.Nft
            filledColor
            fontSize={isMedium ? 'large' : 'small'}
            sx={{ position: 'absolute', right: 0, bottom: 0 }}
          />
        )}
      </Box>
      {collectionTitle && (
        <Typography variant="caption" color="textSecondary" sx={styleMixins.lineCamp(1)}>
          {collectionTitle}
        </Typography>
      )}
      {isMedium && (
        <Typography variant="subtitle1" component="span" sx={styleMixins.lineCamp(2)}>
          {item.title}
        </Typography>
      )}
      {price ? (
        <PointDisplay
          point={price}
          size={size}
          paymentType={item.paymentType ?? ItemPaymentType.PrepaidPoint}
        />
      ) : (
        <Typography variant={isMedium ? 'h5' : 'subtitle1'} component="span">
          {t('free')}
        </Typography>
      )}
      {isMedium && <StoreItemStockLabel item={item} remainingNumber={remainingStock(item)} />}
    </ButtonBase>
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
