import type { ProfileOwner } from './holdingFacts'
import type { OwnedItemBodyProps } from './OwnedItemFrame'
import type { OwnedItemActions } from './useOwnedItemActions'

/** What a body of `ownedBodies` is given beyond the frame's own; each takes what it needs. */
export interface OwnedBodyProps
  extends OwnedItemBodyProps,
    Omit<OwnedItemActions, 'onClickShare' | 'onProtectUserItem' | 'onSettingAvatar' | 'onSettingWallpaper'> {
  user?: ProfileOwner | null
  /** The state of the copies isn't known yet. */
  isPreview?: boolean
  onSetAvatar: OwnedItemActions['onSettingAvatar']
  onSetWallpaper: OwnedItemActions['onSettingWallpaper']
  onSetOpenMagazineModal: (open: boolean) => void
  onViewCollectionMagazine?: () => void
}
