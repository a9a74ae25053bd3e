import { page } from '#/components/page'
import { UserProfileTemplate } from './UserProfileTemplate'
import { useUserProfile } from './useUserProfile'

export default page(useUserProfile, UserProfileTemplate)
