import { page } from '#/components/page'
import { StoreUserInfoTemplate } from './StoreUserInfoTemplate'
import { useStoreUserInfo } from './useStoreUserInfo'

export default page(useStoreUserInfo, StoreUserInfoTemplate)
