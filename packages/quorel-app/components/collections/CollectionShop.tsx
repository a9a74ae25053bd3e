import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { BarButton } from '#/components/items/BarButton'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { PictureHeader, type PictureHeaderProps } from '#/components/layout/PictureHeader'
import type { ViewProps } from '#/components/page'
import { SectionTitle } from '#/components/sections/SectionTitle'
import { PageState } from '#/components/states/PageState'
import { StoreItemCard } from '#/components/store/StoreItemCard'
import { StoreItemCards, StoreItemCardsSkeleton } from '#/components/store/StoreItemCards'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { CollectionLabelTabs } from './CollectionLabelTabs'
import type { ShopCollectionFragment } from './shopCollection.generated'
import type { useCollectionShop } from './useCollectionShop'

type Props = ViewProps<() => ReturnType<typeof useCollectionShop>> & {
  namespace: 'storeCollectionDetail' | 'eventCollectionDetail'
  header: Pick<PictureHeaderProps, 'defaultBackPage' | 'right'>
  /** In front of the artist's name. */
  chip?: ReactNode
  /** Over the grid. */
  heading?: string
}

/** The page of a collection on sale: its picture, what it is, and its items under their labels. */
export function CollectionShop(props: Props) {
  const { page, artistId, imageUri } = props.state
  const title = useRouteTitle()
  if (page.status === 'missing') return <NotFoundPage />
  return (
    <ArtistThemeProvider artistId={artistId}>
      <BaseLayout safeArea={{ pt: 0 }}>
        <PageMeta title={title} />
        <PictureHeader {...props.header} type="modal" imageUri={imageUri} loading={!page.data} />
        <PageState of={page} placeholder={<ShopSkeleton hasHeading={!!props.heading} />}>
          {(collection) => (
            <>
              <ShopInfo {...props} collection={collection} />
              <LabelTabs {...props} collection={collection} />
            </>
          )}
        </PageState>
      </BaseLayout>
    </ArtistThemeProvider>
  )
}

type PartProps = Props & { collection: ShopCollectionFragment }

const info = { gap: 3, px: 5, pt: 4, pb: 2 }
const infoRow = { gap: 4, alignItems: 'flex-start' }

function ShopInfo({ collection, namespace, chip, onClickShare }: PartProps) {
  const { t } = useTranslator(namespace)
  return (
    <Stack sx={{ ...info, overflowWrap: 'anywhere' }}>
      <Stack direction="row" sx={infoRow}>
        <Stack sx={{ flex: 1, gap: 1 }}>
          <Typography variant="caption" component="p" color="textSecondary">
            {chip}
            {collection.artist?.displayName}
          </Typography>
          <Typography variant="h2" component="h1">
            {collection.title}
          </Typography>
          <Typography variant="caption" component="p" color="textSecondary">
            {t('itemNumber', { number: collection.itemCount ?? 0 })}
          </Typography>
        </Stack>
        <BarButton icon={<Icons.Share />} label={t('share')} onClick={onClickShare} />
      </Stack>
      {collection.description && (
        <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap' }}>
          {collection.description}
        </Typography>
      )}
    </Stack>
  )
}

function LabelTabs({ collection, state, namespace, heading, onChangeLabel, onSelectItem }: PartProps) {
  const { t } = useTranslator(namespace)
  return (
    <CollectionLabelTabs labels={collection.labels} value={state.tab} onChange={onChangeLabel}>
      {heading && <SectionTitle>{heading}</SectionTitle>}
      <StoreItemCards
        {...state.paging}
        nodes={state.items.map((item) => (
          <StoreItemCard
            key={item.id}
            artistId={collection.artist?.id ?? collection.artistId ?? ''}
            item={item}
            onClick={() => onSelectItem(item)}
          />
        ))}
        emptyMessage={t('productInfoEmptyMessage')}
        placeholders={6}
      />
    </CollectionLabelTabs>
  )
}

const ShopSkeleton = ({ hasHeading }: { hasHeading: boolean }) => (
  <>
    <Stack sx={info}>
      <Stack direction="row" sx={infoRow}>
        <Stack sx={{ flex: 1, gap: 1 }}>
          <SkeletonText variant="caption" width="20%" />
          <SkeletonText variant="h2" width="50%" />
          <SkeletonText variant="caption" width="30%" />
        </Stack>
        <Skeleton variant="rectangular" width={38} height={44} />
      </Stack>
      <div>
        <SkeletonText variant="body2" numberOfLine={3} lastWidth="60%" />
      </div>
    </Stack>
    <Box sx={{ p: 5 }}>
      {hasHeading && <SkeletonText variant="h3" width="30%" sx={{ mb: 4 }} />}
      <StoreItemCardsSkeleton count={6} />
    </Box>
  </>
)
