import { page } from '#/components/page'
import { UserItemDetailTemplate } from './UserItemDetailTemplate'
import { useUserItemDetail } from './useUserItemDetail'

export default page(useUserItemDetail, UserItemDetailTemplate)
