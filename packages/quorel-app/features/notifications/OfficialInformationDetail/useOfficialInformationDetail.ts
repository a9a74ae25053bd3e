import { useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { OfficialInformationDetailDocument } from './OfficialInformationDetail.generated'

export const useOfficialInformationDetail = createPageHook(() => {
  const { notificationId = '' } = useRouteNavigation().router.query
  const query = useQuery(OfficialInformationDetailDocument, { variables: { notificationId } })
  return {
    state: { notification: useLoaded(query, (data) => data.organizationOfficialNotification) },
    actions: {},
  }
})
