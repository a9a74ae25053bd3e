import { ArtistCreateOrganizationNotificationStatus } from '#/api/enumerations/organization'
import { createPageHook } from '#/components/page'
import { useCharge } from '#/shell/data/useCharge'
import type { NoticeValues } from '../noticeForm'
import { ArtistCreateOrganizationNotificationDocument } from './ConsoleOfficialInformationCreate.generated'

const status = ArtistCreateOrganizationNotificationStatus.Published

export const useConsoleOfficialInformationCreate = createPageHook(() => {
  const { charge } = useCharge(ArtistCreateOrganizationNotificationDocument, { keyed: false })
  return {
    state: {},
    actions: { onSubmit: (values: NoticeValues) => charge({ inputs: { ...values, status } }) },
  }
})
