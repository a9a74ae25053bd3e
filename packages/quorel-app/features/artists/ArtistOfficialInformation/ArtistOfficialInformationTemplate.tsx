import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { backToArtistHome } from '#/components/layout/useArtistTab'
import { NotificationList } from '#/components/notices/NotificationList'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { routeNames } from '#/shell/navigation/routes'
import type { useArtistOfficialInformation } from './useArtistOfficialInformation'

export function ArtistOfficialInformationTemplate({ state }: ViewProps<typeof useArtistOfficialInformation>) {
  const { t } = useTranslator('artistOfficialInformation')
  const title = t('title', { displayName: state.artist?.displayName ?? '' })
  return (
    <BaseLayout header={{ title, ...backToArtistHome(state.artistId) }}>
      <PageMeta title={routeNames.OfficialInformation} />
      <NotificationList
        notifications={state.notifications}
        artist={state.artist}
        emptyMessage={t('officialInformation:notExist')}
        {...state.paging}
      />
    </BaseLayout>
  )
}
