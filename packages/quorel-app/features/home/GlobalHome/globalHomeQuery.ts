import { overview } from '#/shell/data/pagination'
import {
  GlobalHomeDocument,
  GlobalHomeForGuestDocument,
  type GlobalHomeQueryVariables,
} from './GlobalHome.generated'

export const globalHomeQuery = {
  signed: GlobalHomeDocument,
  guest: GlobalHomeForGuestDocument,
  variables: (): GlobalHomeQueryVariables => ({
    ...overview,
    pageInput: { limit: 20 },
    type: 'post',
    missionsTypeFilter: ['quiz', 'item_collect'],
  }),
}
