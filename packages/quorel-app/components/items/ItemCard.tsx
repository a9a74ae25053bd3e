import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ItemImageAreaSkeleton } from 'quorel-ui'
import { type ReactNode, useState } from 'react'
import type { ItemImageAreaFragment } from '#/api/fragments/items.generated'
import { heightBelowHeader } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { FlipCardImageArea } from './FlipCardImageArea'
import { ItemFact, ItemFacts } from './ItemFact'

type CardItem = Pick<
  ItemImageAreaFragment,
  'title' | 'thumbnail' | 'thumbnailType' | 'rarity' | 'rarityIconImage' | 'sku'
>

interface ItemCardInfoProps {
  item?: CardItem | null
  possessionNumber?: number | null
  avatarUri?: string | null
}

interface ItemCardProps extends ItemCardInfoProps {
  loading?: boolean
  noItem?: boolean
  children?: ReactNode
}

/** The card of a full-screen page, which a tap turns over, with its lines and the page's own content below. */
export function ItemCard({ loading, noItem, children, ...info }: ItemCardProps) {
  const [isFlipped, setFlipped] = useState(false)
  const { thumbnail, thumbnailType } = info.item ?? {}
  return (
    <Stack spacing={5} sx={{ width: 1 }}>
      <FlipCardImageArea
        loading={loading}
        flipProps={{ isFlipped }}
        imageAreaProps={{
          thumbnail,
          noItem,
          size: thumbnailType === 'square' ? 'large-square' : 'large',
          onClick: thumbnail?.back?.uri ? () => setFlipped(!isFlipped) : undefined,
        }}
      />
      <ItemCardInfo {...info} />
      {children}
    </Stack>
  )
}

export function ItemCardInfo({ item, possessionNumber, avatarUri }: ItemCardInfoProps) {
  const { t } = useTranslator('collectionItemDetail')
  return (
    <Stack spacing={2} sx={{ textAlign: 'center' }}>
      <div>
        <Typography variant="h4" component="h1">
          {item?.title}
        </Typography>
        {item?.sku && (
          <Typography variant="body2" color="textSecondary">
            {item.sku.unitName}
          </Typography>
        )}
      </div>
      <ItemFacts>
        {item?.rarity && (
          <ItemFact label={t('rarity')} picture={item.rarityIconImage?.smallUri}>
            {item.rarity.name ? t(item.rarity.name, item.rarity.name) : '-'}
          </ItemFact>
        )}
        <ItemFact label={t('possessionNumber')} picture={avatarUri}>
          {possessionNumber ?? 0}
        </ItemFact>
      </ItemFacts>
    </Stack>
  )
}

export const ItemCardScreenSkeleton = () => (
  <Stack sx={{ minHeight: heightBelowHeader, px: 5 }}>
    <Stack spacing={5} sx={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <ItemImageAreaSkeleton size="xx-large" />
      <Skeleton variant="circular" width={30} height={30} />
    </Stack>
    <Stack direction="row" spacing={3} sx={{ py: 3 }}>
      {[0, 1, 2, 3].map((button) => (
        <Skeleton key={button} variant="rectangular" width={40} height={40} />
      ))}
    </Stack>
  </Stack>
)
