import { page } from '#/components/page'
import { MyProfileEditTemplate } from './MyProfileEditTemplate'
import { useMyProfileEdit } from './useMyProfileEdit'

export default page(useMyProfileEdit, MyProfileEditTemplate)
