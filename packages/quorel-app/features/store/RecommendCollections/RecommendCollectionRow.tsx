import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { RecommendCollectionFragment } from '#/api/fragments/store.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { useStoreCollectionLink } from '#/components/store/StoreCollectionCard'

type Collection = NonNullable<RecommendCollectionFragment['collection']>

const picture = { flexShrink: 0, width: 107, height: 60, borderRadius: 1, bgcolor: 'grey.100' }

export function RecommendCollectionRow({ collection }: { collection: Collection }) {
  const link = useStoreCollectionLink(collection, 'recentryViewCollectionList')
  return (
    <ButtonBase {...link} sx={{ display: 'flex', gap: 4 }}>
      <Box sx={picture}>
        <CoverPicture src={collection.thumbnail?.uri} />
      </Box>
      <Stack sx={{ flex: 1, minWidth: 0 }}>
        <Typography variant="h6" component="span" sx={styleMixins.lineCamp(1)}>
          {collection.title}
        </Typography>
        <Typography variant="caption" color="textSecondary" sx={styleMixins.lineCamp(1)}>
          {collection.description}
        </Typography>
      </Stack>
    </ButtonBase>
  )
}

export const RecommendCollectionRowSkeleton = () => (
  <Stack direction="row" sx={{ gap: 4, alignItems: 'center' }}>
    <Skeleton variant="rectangular" sx={picture} />
    <Box sx={{ flex: 1 }}>
      <SkeletonText variant="medium" width="45%" />
      <SkeletonText variant="small" />
    </Box>
  </Stack>
)
