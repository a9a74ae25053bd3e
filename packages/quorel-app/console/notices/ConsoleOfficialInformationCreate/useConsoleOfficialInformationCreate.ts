import {
  ArtistCreateOrganizationNotificationStatus,
  OrganizationNotificationStatus,
} from '#/api/enumerations/organization'
import { createPageHook } from '#/components/page'
import { useCreation } from '#/console/shared/useCreation'
import { itemsOf } from '#/shell/data/connection'
import type { Ask } from '#/shell/data/sendCharge'
import { ConsoleOfficialInformationsDocument } from '../ConsoleOfficialInformations/ConsoleOfficialInformations.generated'
import type { NoticeValues } from '../noticeForm'
import { ArtistCreateOrganizationNotificationDocument } from './ConsoleOfficialInformationCreate.generated'

const status = ArtistCreateOrganizationNotificationStatus.Published

async function newestNotices(ask: Ask) {
  const data = await ask(ConsoleOfficialInformationsDocument, {
    status: [OrganizationNotificationStatus.Published],
  })
  return itemsOf(data.artistOrganizationOfficialNotifications)
}

export const useConsoleOfficialInformationCreate = createPageHook(() => {
  const create = useCreation(ArtistCreateOrganizationNotificationDocument, {
    newest: newestNotices,
    matches: ({ title }, { inputs }) => title === inputs.title,
  })
  return {
    state: {},
    actions: { onSubmit: (values: NoticeValues) => create({ inputs: { ...values, status } }) },
  }
})
