import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { NoticeValues } from '../noticeForm'
import {
  ArtistUpdateOrganizationNotificationDocument,
  ConsoleOfficialInformationEditDocument,
} from './ConsoleOfficialInformationEdit.generated'

export const useConsoleOfficialInformationEdit = createPageHook(() => {
  const { officialInformationId: id = '' } = useRouteNavigation().router.query
  const query = useQuery(ConsoleOfficialInformationEditDocument, { variables: { id } })
  const { charge } = useCharge(ArtistUpdateOrganizationNotificationDocument, { keyed: false })
  return {
    state: { officialInformation: useLoaded(query, (data) => data.artistOrganizationNotification) },
    actions: { onSubmit: (inputs: NoticeValues) => charge({ id, inputs }) },
  }
})
