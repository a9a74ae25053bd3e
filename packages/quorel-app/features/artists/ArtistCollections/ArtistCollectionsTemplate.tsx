import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { ArtistCollectionList } from './ArtistCollectionList'
import type { useArtistCollections } from './useArtistCollections'

type Props = ReturnType<typeof useArtistCollections>

export function ArtistCollectionsTemplate({
  state,
  onFetchMoreArtistCollection,
}: { state: Props['state'] } & Props['actions']) {
  const { t } = useTranslator(['artistCollections'])
  const title = useRouteTitle()
  const { user } = state
  return (
    <ArtistThemeProvider>
      <BaseLayout
        margin
        header={{ title: t('title') }}
        navigation={{
          type: 'artist',
          props: {
            isLive: !!state.liveStreamId,
            hasManagementTask: !!user?.hasManagementTask,
            unreadNotificationCount: user?.unreadNotificationCount ?? 0,
          },
        }}
      >
        <PageMeta title={[title, state.artistName]} />
        <ArtistCollectionList
          userCollections={state.userCollections}
          loading={state.loading}
          artistId={state.artistId}
          hasNextPage={state.hasNextPage}
          onFetchMore={onFetchMoreArtistCollection}
        />
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
