import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { ArtistStoreCollectionBoxFragment } from '#/api/fragments/store.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'

type Collection = ArtistStoreCollectionBoxFragment

/** Target and tap of a link to a collection of the store; `conductorName` is the list that the event names. */
export function useStoreCollectionLink({ id: collectionId, artistId }: Collection, conductorName: string) {
  const track = useTrackWithKey()
  return {
    href: generatePath(routes.StoreCollectionDetail, { artistId: artistId ?? '', collectionId }),
    onClick: () => track('click_select', { artistId, collectionId, name: conductorName }),
  }
}

export interface StoreCollectionCardProps {
  collection: Collection
  width?: number | string
  conductorName: string
}

export function StoreCollectionCard({ collection, width = '100%', conductorName }: StoreCollectionCardProps) {
  const { t } = useTranslator('storeCollectionsSelect')
  const link = useStoreCollectionLink(collection, conductorName)
  return (
    <ButtonBase {...link} sx={{ display: 'block', width }}>
      <Box sx={{ height: 90, mb: 1, borderRadius: 1, bgcolor: 'grey.100' }}>
        <CoverPicture src={collection.thumbnail?.uri} />
      </Box>
      <Typography variant="subtitle1" component="p" sx={styleMixins.lineCamp(1)}>
        {collection.title}
      </Typography>
      <Typography variant="caption" component="p" color="textSecondary">
        {t('itemCount', { count: collection.itemCount ?? 0 })}
      </Typography>
    </ButtonBase>
  )
}

export const StoreCollectionCardSkeleton = ({ width }: Pick<StoreCollectionCardProps, 'width'>) => (
  <Box sx={{ width }}>
    <Skeleton variant="rectangular" height={90} sx={{ mb: 1, borderRadius: 1 }} />
    <SkeletonText variant="subtitle1" />
    <SkeletonText variant="caption" width="50%" />
  </Box>
)
