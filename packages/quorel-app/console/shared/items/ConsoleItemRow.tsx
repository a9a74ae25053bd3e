import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ItemImageArea, ItemImageAreaSkeleton, PointDisplay, type PointDisplayProps } from 'quorel-ui'
import type { ReactNode } from 'react'
import { ItemPaymentType, ItemType, SalesStatus } from '#/api/enumerations/items'
import type { ConsoleCollectionItemDetailFragment } from '#/api/fragments/collections.generated'
import type { ItemSelectBoxFragment } from '#/api/fragments/items.generated'
import { ItemTypeBadge } from '#/components/items/ItemTypeBadge'
import { styleMixins } from '#/components/layout/styleMixins'
import { Repeated } from '#/components/lists/Repeated'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ConsoleCard } from '../ConsoleCard'
import { usePublicLink } from '../usePublicLink'
import { ConsoleItemStatusChips, SkuCountChip } from './ConsoleItemStatusChips'
import type { ItemSwitches } from './useItemSwitches'

interface ConsoleItemRowProps extends ItemSwitches {
  item: ItemSelectBoxFragment | NonNullable<ConsoleCollectionItemDetailFragment['item']>
  /** For the store's links of an item that doesn't name its artist. */
  artistId?: string
  showIcon?: boolean
  /** Asks before it deletes: see `useDelete`. */
  onRemove: (itemId: string) => unknown
  menuLabel?: { deleteLabel: string }
}

export function ConsoleItemRow({
  item,
  artistId = '',
  showIcon,
  menuLabel,
  ...actions
}: ConsoleItemRowProps) {
  const { t } = useTranslator('consoleItems')
  const { id: itemId, isPublished, salesStatus, skuSettings } = item
  const publicLink = usePublicLink(
    generatePath(routes.ArtistStoreItemDetail, { artistId: item.issuedArtist?.id ?? artistId, itemId }),
  )
  const isSelling = salesStatus === SalesStatus.Active
  const menu = [
    {
      label: t(isPublished ? 'keepPrivateLabel' : 'publishLabel'),
      onClick: () => actions.onToggleActive(itemId, !!isPublished),
    },
    {
      label: t(isSelling ? 'stopSellingLabel' : 'startSellingLabel'),
      onClick: () => actions.onToggleSelling(itemId, isSelling),
    },
    ...publicLink,
    { label: menuLabel?.deleteLabel ?? t('deleteLabel'), onClick: () => actions.onRemove(itemId) },
  ]
  return (
    <ConsoleCard
      link={{ href: generatePath(routes.ConsoleItemDetail, { itemId }), label: item.title }}
      menu={menu}
    >
      <ConsoleItemPicture src={item.thumbnail?.front?.smallUri} badge={showIcon ? item.type : undefined} />
      <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
        <ConsoleItemStatusChips {...item} />
        <Typography variant="h6" component="h2" sx={styleMixins.lineCamp(2)}>
          {item.title}
        </Typography>
        <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
          <Typography variant="caption" color="textSecondary">
            {t('remainingQuantity', { quantity: item.formattedRemainingNumber })}
            {item.type === ItemType.Ticket && (
              <>
                <br />
                {t('usedNumber', { usedNumber: item.usedNumber ?? 0 })}/{item.purchasedNumber ?? 0}
              </>
            )}
          </Typography>
          {skuSettings && <SkuCountChip number={skuSettings.units?.length} />}
        </Stack>
        {!!item.price && <ConsoleItemPrice item={item} />}
      </Stack>
    </ConsoleCard>
  )
}

export const ConsoleItemPicture = ({ src, badge }: { src?: string | null; badge?: ItemType | null }) => (
  <Box sx={{ position: 'relative', flexShrink: 0 }}>
    <ItemImageArea size="small" src={src ?? ''} />
    {badge !== undefined && (
      <Box sx={{ position: 'absolute', top: 4, left: 4, display: 'flex' }}>
        <ItemTypeBadge type={badge} />
      </Box>
    )}
  </Box>
)

/** Without a payment type an item is sold for points. */
export const ConsoleItemPrice = ({
  item,
  ...look
}: { item: Pick<ItemSelectBoxFragment, 'price' | 'paymentType'> } & Pick<
  PointDisplayProps,
  'size' | 'yenSign'
>) => (
  <PointDisplay
    {...look}
    point={formatAmount(item.price)}
    paymentType={item.paymentType ?? ItemPaymentType.PrepaidPoint}
  />
)

export const ConsoleItemCardSkeleton = ({ children }: { children?: ReactNode }) => (
  <ConsoleCard>
    <ItemImageAreaSkeleton size="small" />
    <Stack sx={{ flex: 1, justifyContent: 'space-between' }}>
      {['90%', '80%', '50%', '30%'].map((width) => (
        <Skeleton key={width} width={width} />
      ))}
    </Stack>
    {children}
  </ConsoleCard>
)

export const ConsoleItemRowSkeleton = () => (
  <ConsoleItemCardSkeleton>
    <Repeated times={2} spacing={2}>
      <Skeleton variant="circular" width={24} height={24} />
    </Repeated>
  </ConsoleItemCardSkeleton>
)
