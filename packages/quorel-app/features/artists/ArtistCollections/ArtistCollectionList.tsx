import Card from '@mui/material/Card'
import CardActionArea from '@mui/material/CardActionArea'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { CollectionBoxFragment } from '#/api/fragments/collections.generated'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAnalytics } from '#/shell/services/analytics'

const height = 'min(calc((100vw - 40px) * 190 / 335), calc(560px * 190 / 335))'

export interface ArtistCollectionListProps {
  userCollections: CollectionBoxFragment[]
  loading: boolean
  artistId: string
  hasNextPage: boolean
  onFetchMore: () => Promise<void>
}

export function ArtistCollectionList({
  userCollections,
  loading,
  artistId,
  hasNextPage,
  onFetchMore,
}: ArtistCollectionListProps) {
  const { t } = useTranslator(['artistCollections'])
  const { router, routerPages, generatePath } = useRouteNavigation()
  const { analytics } = useAnalytics()

  const open = (collectionId: string) => {
    analytics?.track('click_select', {
      applicationKey: runtimeConfig.applicationKey,
      artistId,
      collectionId,
      name: 'artistCollections',
    })
    router.push(generatePath(routerPages.CollectionDetail, { collectionId }))
  }

  return (
    <InfiniteList
      nodes={userCollections.map(({ id, title, thumbnail }) => (
        <Card key={id} sx={{ height, background: `center / cover url("${thumbnail?.uri ?? ''}")` }}>
          <CardActionArea onClick={() => open(id)} sx={{ height: 1, display: 'flex', alignItems: 'end' }}>
            <Typography variant="subtitle1" sx={{ width: 1, p: 2, backgroundColor: 'background.default' }}>
              {title}
            </Typography>
          </CardActionArea>
        </Card>
      ))}
      componentProps={{ spacing: 5 }}
      loading={loading}
      hasNextPage={hasNextPage}
      onFetchMore={onFetchMore}
      emptyMessage={t('collectionEmptyMessage')}
      loadingComponent={
        <Stack spacing={5}>
          {[0, 1, 2].map((row) => (
            <Skeleton key={row} variant="rectangular" height={190} />
          ))}
        </Stack>
      }
    />
  )
}
