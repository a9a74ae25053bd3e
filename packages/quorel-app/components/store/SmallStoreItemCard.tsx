import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, ItemImageArea, SkeletonText } from 'quorel-ui'
import { ItemPaymentType } from '#/api/enumerations/items'
import type { MagazineItemFragment } from '#/api/fragments/items.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'
import type { StoreItem } from './storeItem'

interface SmallStoreItemCardProps {
  item: Pick<MagazineItemFragment, 'id' | 'title' | 'collection' | 'issuedArtist' | 'thumbnail'> &
    Pick<StoreItem, 'price' | 'paymentType'>
  /** The list that a tap is reported for. */
  conductorName: string
}

export function SmallStoreItemCard({ item, conductorName }: SmallStoreItemCardProps) {
  const { t } = useTranslator('artistTop')
  const track = useTrackWithKey()
  const { id: itemId, title, price, paymentType, collection, issuedArtist, thumbnail } = item
  const artistId = issuedArtist?.id ?? ''
  return (
    <ButtonBase
      href={generatePath(routes.ArtistStoreItemDetail, { artistId, itemId })}
      onClick={() =>
        track('click_select', {
          artistId,
          itemId,
          name: conductorName,
        })
      }
      sx={{
        display: 'flex',
        flexDirection: 'column',
        alignItems: 'flex-start',
        width: 80,
        textAlign: 'start',
      }}
    >
      <ItemImageArea size="x-small" src={thumbnail?.front?.smallUri} />
      <Typography
        variant="overline"
        color="textSecondary"
        sx={{ maxWidth: 1, mt: 1, ...styleMixins.lineCamp(1) }}
      >
        {collection?.title}
      </Typography>
      <Typography variant="overline" sx={{ maxWidth: 1, ...styleMixins.lineCamp(1) }}>
        {title}
      </Typography>
      <Typography
        variant="subtitle2"
        component="span"
        sx={{ display: 'flex', alignItems: 'center', gap: 1, whiteSpace: 'nowrap' }}
      >
        {price ? (
          <>
            {paymentType === ItemPaymentType.Cash ? '¥ ' : <Icons.Point sx={{ fontSize: 12 }} />}
            {formatAmount(price)}
          </>
        ) : (
          t('free')
        )}
      </Typography>
    </ButtonBase>
  )
}

export const SmallStoreItemCardSkeleton = () => (
  <Stack sx={{ width: 80 }}>
    <Skeleton variant="rectangular" width={60} height={80} />
    <Box sx={{ mt: 1 }}>
      <SkeletonText variant="overline" width="60%" lastWidth="60%" numberOfLine={2} />
    </Box>
  </Stack>
)
