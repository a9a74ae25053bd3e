import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routeNames, routes } from '#/shell/navigation/routes'
import { NoticeDetail } from '../NoticeDetail'
import type { useOfficialInformationDetail } from './useOfficialInformationDetail'

export function OfficialInformationDetailTemplate({ state }: ViewProps<typeof useOfficialInformationDetail>) {
  const { t } = useTranslator('officialInformationDetail')
  const displayName = state.notification.data?.artist?.displayName ?? ''
  const title = displayName ? t('titleArtist', { displayName }) : t('title')
  return (
    <BaseLayout header={{ title, back: true, defaultBackPage: generatePath(routes.OfficialInformation) }}>
      <PageMeta title={displayName + routeNames.OfficialInformationDetail} />
      <NoticeDetail of={state.notification} />
    </BaseLayout>
  )
}
