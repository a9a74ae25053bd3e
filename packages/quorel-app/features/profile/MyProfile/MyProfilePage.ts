import { page } from '#/components/page'
import { MyProfileTemplate } from './MyProfileTemplate'
import { useMyProfile } from './useMyProfile'

export default page(useMyProfile, MyProfileTemplate)
