import { ItemType } from '#/api/enumerations/items'
import { createPageHook } from '#/components/page'
import { useCustomProfilePicker } from '../picker/useCustomProfilePicker'
import { CustomProfileEditWallPaperDocument } from './CustomProfileEditWallPaper.generated'

export const useCustomProfileEditWallPaper = createPageHook(() =>
  useCustomProfilePicker({
    query: CustomProfileEditWallPaperDocument,
    type: ItemType.Wallpaper,
    field: 'wallpaperItemId',
    holdings: ({ user }) => user?.organizationPortfolios,
    current: ({ user }) => user?.customProfile?.wallpaperItem,
    pictureOf: (item) => item.wallpaperResources?.wallpaperResource?.mediumUri,
  }),
)
