import { page } from '#/components/page'
import { CustomProfileEditAvatarTemplate } from './CustomProfileEditAvatarTemplate'
import { useCustomProfileEditAvatar } from './useCustomProfileEditAvatar'

export default page(useCustomProfileEditAvatar, CustomProfileEditAvatarTemplate)
