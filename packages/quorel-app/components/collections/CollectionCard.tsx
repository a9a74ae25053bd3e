import Card from '@mui/material/Card'
import CardActionArea, { type CardActionAreaProps } from '@mui/material/CardActionArea'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { alpha, type SxProps, type Theme } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type { CollectionBoxFragment, UserCollectionBoxFragment } from '#/api/fragments/collections.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { generatePath, routes } from '#/shell/navigation/routes'
import { CollectionProgressBar } from './CollectionProgressBar'

export interface CollectionCardProps {
  /** A collection, or what a user holds of one. */
  collection: CollectionBoxFragment | UserCollectionBoxFragment
  fullWidth?: boolean
  sx?: SxProps<Theme>
  /** Leads to this user's view of the collection. */
  userId?: string | null
  actionAreaProps?: CardActionAreaProps<'a'>
}

const resolve = (given: CollectionCardProps['collection']) =>
  'title' in given
    ? { collection: given, userCollection: given.userCollection }
    : { collection: given.collection, userCollection: given }

export function CollectionCard({
  collection: given,
  fullWidth,
  sx,
  userId,
  actionAreaProps,
}: CollectionCardProps) {
  const { collection, userCollection } = resolve(given)
  const collectionId = collection?.id || '#'
  const href = userId
    ? generatePath(routes.UserCollectionDetail, { userId, collectionId })
    : generatePath(routes.CollectionDetail, { collectionId })

  return (
    <Card
      elevation={0}
      sx={layerSx({ width: fullWidth ? 1 : 315, height: 190, borderRadius: 2, bgcolor: 'grey.100' }, sx)}
    >
      <CardActionArea href={href} {...actionAreaProps} sx={{ height: 1 }}>
        <CoverPicture src={collection?.thumbnail?.uri} />
        <Stack
          sx={{
            position: 'absolute',
            insetInline: 0,
            bottom: 0,
            height: 56,
            px: 3,
            pb: userCollection ? 1 : 3,
            justifyContent: 'flex-end',
            background: ({ palette: { background } }) =>
              `linear-gradient(to bottom, transparent, ${alpha(background.default, 0.8)} 45%, ${background.default})`,
          }}
        >
          <Typography variant="subtitle1" component="span" sx={styleMixins.lineCamp(1)}>
            {collection?.title}
          </Typography>
          {userCollection && (
            <CollectionProgressBar
              title={collection?.title}
              itemCount={userCollection.totalOwnedItemCount ?? 0}
              totalCount={collection?.itemCount ?? 1}
            />
          )}
        </Stack>
      </CardActionArea>
    </Card>
  )
}

export const CollectionCardSkeleton = ({ fullWidth }: { fullWidth?: boolean }) => (
  <Skeleton variant="rectangular" width={fullWidth ? '100%' : 315} height={190} sx={{ borderRadius: 2 }} />
)
