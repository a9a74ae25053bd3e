import { ItemType } from '#/api/enumerations/items'
import { createPageHook } from '#/components/page'
import { useCustomProfilePicker } from '../picker/useCustomProfilePicker'
import { CustomProfileEditAvatarDocument } from './CustomProfileEditAvatar.generated'

export const useCustomProfileEditAvatar = createPageHook(() =>
  useCustomProfilePicker({
    query: CustomProfileEditAvatarDocument,
    type: ItemType.Avatar,
    field: 'avatarItemId',
    holdings: ({ user }) => user?.organizationPortfolios,
    current: ({ user }) => user?.customProfile?.avatarItem,
    pictureOf: (item) => item.avatarResources?.avatarResource?.smallUri,
  }),
)
