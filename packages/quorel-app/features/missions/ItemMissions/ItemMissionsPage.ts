import { page } from '#/components/page'
import { ItemMissionsTemplate } from './ItemMissionsTemplate'
import { useItemMissions } from './useItemMissions'

export default page(useItemMissions, ItemMissionsTemplate)
