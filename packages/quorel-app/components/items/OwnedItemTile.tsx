import Box from '@mui/material/Box'
import ButtonBase, { type ButtonBaseProps } from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import { alpha } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { Icons, ItemImageArea } from 'quorel-ui'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type {
  PortfolioItemsDetailFragment,
  UserOwnedItemDetailFragment,
} from '#/api/fragments/owned-items.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { badgeDisc, ItemTypeBadge } from './ItemTypeBadge'
import { rarityGlowStyle } from './rarityGlow'
import { TinyPicture } from './TinyPicture'

type ListedItem = NonNullable<(PortfolioItemsDetailFragment | UserOwnedItemDetailFragment)['item']>
type Marks = 'type' | 'rarity' | 'nft' | 'metadata' | 'isDownloadable' | 'isResaleAvailable'

/** An item of a list; one that nobody holds may come without the marks of a copy. */
type TileItem = Pick<ListedItem, 'title' | 'thumbnail' | 'rarityIconImage'> &
  Partial<Pick<ListedItem, Marks>> & {
    sku?: Pick<NonNullable<ListedItem['sku']>, 'unitName'> | null
  }

interface OwnedItemTileProps extends ButtonBaseProps {
  item?: TileItem | null
  href?: string
  noItem?: boolean
  ownedCount?: number | null
  /** The glow of the item's rarity. */
  showShadow?: boolean
  /** The type's badge above, and the marks for resale, protection and NFT below. */
  showIcon?: boolean
  isProtected?: boolean | null
  isPrinted?: boolean | null
}

export const tileSize = { width: 104, height: 166, caption: 48 }

const cover = { position: 'absolute', inset: 0, borderRadius: 1 } as const

/** One item of a grid. */
export function OwnedItemTile({
  item,
  noItem,
  ownedCount,
  showShadow,
  showIcon,
  isProtected,
  isPrinted,
  sx,
  ...root
}: OwnedItemTileProps) {
  return (
    <ButtonBase
      {...root}
      sx={layerSx(
        {
          display: 'block',
          width: tileSize.width,
          maxWidth: 1,
          textAlign: 'left',
        },
        sx,
      )}
    >
      <Box sx={{ position: 'relative', display: 'flex' }}>
        {showShadow && !noItem && (
          <>
            <Box style={rarityGlowStyle(item?.rarity?.id, 12)} sx={cover} />
            {/* A square picture leaves room above and below, through which the glow must not show. */}
            <Box sx={{ ...cover, bgcolor: 'background.default' }} />
          </>
        )}
        <ItemImageArea src={item?.thumbnail?.front?.mediumUri} noItem={noItem} fullWidth />
        {isPrinted && <PrintedOverlay />}
        {showIcon && (
          <>
            <Stack sx={{ position: 'absolute', top: 4, left: 4 }}>
              <TopBadge item={item} />
            </Stack>
            <Stack
              direction="row"
              sx={{ position: 'absolute', right: 4, bottom: 4, gap: '2px', '&:empty': { display: 'none' } }}
            >
              {item?.isResaleAvailable && <Icons.Resale filledColor fontSize="small" />}
              {isProtected && <Icons.Protect filledColor fontSize="small" />}
              {item?.nft?.chains && <Icons.Nft filledColor fontSize="small" />}
            </Stack>
          </>
        )}
      </Box>
      <Box sx={{ minHeight: tileSize.caption, pt: 1, boxSizing: 'border-box' }}>
        <Stack direction="row" sx={{ gap: 1, justifyContent: 'space-between', '& img': { mt: '1px' } }}>
          <Typography
            variant="subtitle2"
            component="span"
            sx={{ ...styleMixins.lineCamp(2), lineHeight: '14px', wordBreak: 'break-all' }}
          >
            {item?.title}
          </Typography>
          <TinyPicture src={item?.rarityIconImage?.smallUri} />
        </Stack>
        {item?.sku && (
          <Typography variant="caption" component="div" color="textSecondary" noWrap>
            {item.sku.unitName}
          </Typography>
        )}
        <Stack direction="row" sx={{ gap: 1, alignItems: 'center' }}>
          <Icons.OwnedItems fontSize="xSmall" />
          <Typography variant="caption" color="textSecondary">
            {ownedCount ?? 0}
          </Typography>
        </Stack>
      </Box>
    </ButtonBase>
  )
}

function TopBadge({ item }: { item?: TileItem | null }) {
  const isPrintable = item?.metadata?.wallpaper?.isPrintEnabled
  if (item?.type !== 'wallpaper' || !(item.isDownloadable || isPrintable))
    return <ItemTypeBadge type={item?.type} size="small" />
  return (
    <Box sx={{ ...badgeDisc, height: 24, width: item.isDownloadable && isPrintable ? 40 : 24 }}>
      {item.isDownloadable && <Icons.WallpaperDownload sx={{ fontSize: 16 }} />}
      {isPrintable && <Icons.WallpaperPrinter sx={{ fontSize: 16 }} />}
    </Box>
  )
}

function PrintedOverlay() {
  const { t } = useTranslator('userOwnedItems')
  return (
    <Typography
      variant="subtitle1"
      component="div"
      sx={{
        ...cover,
        display: 'grid',
        placeItems: 'center',
        bgcolor: ({ palette }) => alpha(palette.background.default, 0.9),
      }}
    >
      {t('printed')}
    </Typography>
  )
}
