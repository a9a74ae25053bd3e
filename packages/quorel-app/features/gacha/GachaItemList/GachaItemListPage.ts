import { page } from '#/components/page'
import { GachaItemListTemplate } from './GachaItemListTemplate'
import { useGachaItemList } from './useGachaItemList'

export default page(useGachaItemList, GachaItemListTemplate)
