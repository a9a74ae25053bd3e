import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { Icons } from 'quorel-ui'
import { CollectionLabelTabs } from '#/components/collections/CollectionLabelTabs'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { BarButton } from '#/components/items/BarButton'
import { ItemTileGridSkeleton } from '#/components/items/ItemTileGrid'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { useIsRatioAwaited } from '#/components/media/useLoadedImage'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { routeNames } from '#/shell/navigation/routes'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { CollectionDetailHeader } from './CollectionDetailHeader'
import { CollectionItemGrid } from './CollectionItemGrid'
import { CollectionOwnerSummary, CollectionOwnerSummarySkeleton } from './CollectionOwnerSummary'
import { CollectionTitleBlock } from './CollectionTitleBlock'
import type { useCollectionDetail } from './useCollectionDetail'

type Props = ViewProps<typeof useCollectionDetail>

export function CollectionDetailTemplate(props: Props) {
  const { isMissing, loading, heading, user, collection, paging } = props.state
  const isPictureAwaited = useIsRatioAwaited(heading?.thumbnail?.uri)
  if (isMissing) return <NotFoundPage useNextRouter={false} />
  const artistId = heading?.artistId ?? heading?.artist?.id
  return (
    <ArtistThemeProvider artistId={artistId}>
      <BaseLayout safeArea={{ pt: 0 }}>
        <PageMeta title={[routeNames.CollectionDetail, heading?.title, user?.displayName]} />
        <CollectionDetailHeader
          loading={loading}
          thumbnail={heading?.thumbnail}
          title={heading?.title}
          artistId={artistId}
        />
        {(loading || isPictureAwaited) && (
          <CollectionDetailSkeleton heading={isPictureAwaited ? undefined : heading} error={paging.error} />
        )}
        {collection && !isPictureAwaited && <CollectionContent {...props} />}
      </BaseLayout>
    </ArtistThemeProvider>
  )
}

const summary = { gap: 4, px: 5, pt: 4, pb: 1 }

function CollectionContent({ state, onChangeLabel, onSelectItem, onClickShare }: Props) {
  const { collection, user } = state
  const userCollection = collection && 'userCollection' in collection ? collection.userCollection : null
  return (
    <>
      <Stack sx={summary}>
        <CollectionTitleBlock {...collection} />
        {user && (
          <CollectionOwnerSummary
            user={user}
            userCollection={userCollection}
            itemCount={collection?.itemCount}
          />
        )}
        <CollectionShareBar onClickShare={onClickShare} />
      </Stack>
      <CollectionLabelTabs labels={collection?.labels} value={state.tab} onChange={onChangeLabel}>
        <CollectionItemGrid
          collectionId={collection?.id ?? ''}
          collectionItems={state.collectionItems}
          userCollection={userCollection}
          userId={state.userId}
          onSelectItem={onSelectItem}
          {...state.paging}
        />
      </CollectionLabelTabs>
    </>
  )
}

function CollectionShareBar({ loading, onClickShare }: { loading?: boolean; onClickShare?: () => void }) {
  const { t } = useTranslator('collectionDetail')
  return (
    <Stack direction="row" spacing={3} sx={{ justifyContent: 'flex-end', mt: -2 }}>
      {loading ? (
        [0, 1].map((place) => <Skeleton key={place} variant="rectangular" width={36} height={36} />)
      ) : (
        <BarButton icon={<Icons.Share />} label={t('share')} onClick={onClickShare} />
      )}
    </Stack>
  )
}

const titleLines = [
  [84, 10],
  [252, 20],
  [300, 15],
  [252, 15],
]

const CollectionDetailSkeleton = ({
  heading,
  error,
}: {
  heading?: Props['state']['heading']
  error: unknown
}) => (
  <>
    <FailureLine error={error} />
    <Stack sx={summary}>
      {heading?.title ? (
        <CollectionTitleBlock {...heading} />
      ) : (
        <Stack spacing={2}>
          {titleLines.map(([width, height], line) => (
            <Skeleton key={line} variant="rectangular" width={width} height={height} sx={{ maxWidth: 1 }} />
          ))}
        </Stack>
      )}
      <CollectionOwnerSummarySkeleton />
      <CollectionShareBar loading />
    </Stack>
    <Box sx={{ p: 5 }}>
      <ItemTileGridSkeleton />
    </Box>
  </>
)
