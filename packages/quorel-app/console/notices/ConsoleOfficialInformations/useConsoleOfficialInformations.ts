import { OrganizationNotificationStatus } from '#/api/enumerations/organization'
import { OfficialInformationConsoleBoxFragmentDoc } from '#/api/fragments/organization.generated'
import { createPageHook } from '#/components/page'
import { useDelete } from '#/console/shared/useDelete'
import { useTranslator } from '#/i18n/useTranslator'
import { usePagedList } from '#/shell/data/usePagedList'
import {
  ArtistArchiveOrganizationNotificationDocument,
  ConsoleOfficialInformationStatusDocument,
  ConsoleOfficialInformationsDocument,
  FetchNewConsoleOfficialInformationsDocument,
} from './ConsoleOfficialInformations.generated'

const variables = { status: [OrganizationNotificationStatus.Published] }

const twin = {
  query: FetchNewConsoleOfficialInformationsDocument,
  variables,
  fields: [
    {
      fieldName: 'artistOrganizationOfficialNotifications',
      fragment: OfficialInformationConsoleBoxFragmentDoc,
      fragmentName: 'OfficialInformationConsoleBox',
    },
  ],
}

export const useConsoleOfficialInformations = createPageHook(() => {
  const { t } = useTranslator('consoleOfficialInformations')
  const officialInformations = usePagedList({
    query: ConsoleOfficialInformationsDocument,
    variables,
    list: (data) => data.artistOrganizationOfficialNotifications,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: twin,
  })
  const onDelete = useDelete(ArtistArchiveOrganizationNotificationDocument, {
    question: {
      title: t('deleteOfficialInformationTitle'),
      content: t('deleteOfficialInformationContent'),
      okText: t('deleteBtn'),
      cancelText: t('close'),
    },
    success: t('deleteOfficialInformationSuccess'),
    async exists({ id }, ask) {
      const notice = (await ask(ConsoleOfficialInformationStatusDocument, { id }))
        .artistOrganizationNotification
      return notice && notice.status !== OrganizationNotificationStatus.Archived
    },
  })
  return { state: { officialInformations }, actions: { onDelete } }
})
