import { Fade } from 'quorel-ui'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { ItemCardScreenSkeleton } from '#/components/items/ItemCard'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { CollectionItemDetailBody } from './CollectionItemDetailBody'
import { TradableUsersPanel } from './TradableUsersPanel'
import type { useCollectionItemDetail } from './useCollectionItemDetail'

export function CollectionItemDetailTemplate({
  state,
  onGetTradableUsers,
  onCloseTradableUsers,
}: ViewProps<typeof useCollectionItemDetail>) {
  if (state.item.status === 'missing') return <NotFoundPage useNextRouter={false} />
  const defaultBackPage = generatePath(routes.CollectionDetail, { collectionId: state.collectionId })
  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <PageMeta />
      {state.step === 'tradableUsers' ? (
        <TradableUsersPanel
          itemId={state.itemId}
          tradableUsers={state.tradableUsers}
          onClose={onCloseTradableUsers}
          {...state.paging}
        />
      ) : (
        <BaseLayout header={{ type: 'modal', back: true, defaultBackPage }}>
          <PageState of={state.item} placeholder={<ItemCardScreenSkeleton />}>
            {(item) => (
              <Fade in>
                <CollectionItemDetailBody item={item} onNextStep={onGetTradableUsers} />
              </Fade>
            )}
          </PageState>
        </BaseLayout>
      )}
    </ArtistThemeProvider>
  )
}
