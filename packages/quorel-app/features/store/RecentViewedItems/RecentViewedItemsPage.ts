import { page } from '#/components/page'
import { RecentViewedItemsTemplate } from './RecentViewedItemsTemplate'
import { useRecentViewedItems } from './useRecentViewedItems'

export default page(useRecentViewedItems, RecentViewedItemsTemplate)
