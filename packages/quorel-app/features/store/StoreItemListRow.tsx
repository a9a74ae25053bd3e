import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ItemImageArea, ItemImageAreaSkeleton, PointDisplay, SkeletonText } from 'quorel-ui'
import { ItemPaymentType } from '#/api/enumerations/items'
import type { MagazineItemFragment } from '#/api/fragments/items.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { storeItemPrice } from '#/components/store/storeItem'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'

interface StoreItemListRowProps {
  item: MagazineItemFragment
  /** The list that a tap is reported for. */
  conductorName: string
}

const oneLine = styleMixins.lineCamp(1)

export function StoreItemListRow({ item, conductorName }: StoreItemListRowProps) {
  const { t } = useTranslator('newStoreItems')
  const track = useTrackWithKey()
  const price = storeItemPrice(item)
  const target = { artistId: item.issuedArtist?.id ?? '', itemId: item.id }
  return (
    <ButtonBase
      href={generatePath(routes.ArtistStoreItemDetail, target)}
      onClick={() => track('click_select', { ...target, name: conductorName })}
      sx={{ display: 'flex', gap: 4 }}
    >
      <ItemImageArea size="small" src={item.thumbnail?.front?.mediumUri} />
      <Stack sx={{ flex: 1, minWidth: 0, gap: '2px' }}>
        {item.collection?.title && (
          <Typography variant="caption" color="textSecondary" sx={oneLine}>
            {item.collection.title}
          </Typography>
        )}
        <Typography variant="h6" component="span" sx={oneLine}>
          {item.title}
        </Typography>
        <Typography variant="caption" color="textSecondary" sx={oneLine}>
          {item.description}
        </Typography>
        {price ? (
          <PointDisplay point={price} paymentType={item.paymentType ?? ItemPaymentType.PrepaidPoint} />
        ) : (
          <Typography variant="h5" component="span" color="primary">
            {t('free')}
          </Typography>
        )}
      </Stack>
    </ButtonBase>
  )
}

export const StoreItemListRowSkeleton = () => (
  <Stack direction="row" sx={{ gap: 4, alignItems: 'center' }}>
    <ItemImageAreaSkeleton size="small" />
    <Box sx={{ flex: 1 }}>
      <SkeletonText variant="small" width="20%" />
      <SkeletonText variant="medium" width="33%" />
      <SkeletonText variant="medium" />
      <SkeletonText variant="large" width="18%" />
    </Box>
  </Stack>
)
