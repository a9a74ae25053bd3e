import { page } from '#/components/page'
import { GlobalCollectionsTemplate } from './GlobalCollectionsTemplate'
import { useGlobalCollections } from './useGlobalCollections'

export default page(useGlobalCollections, GlobalCollectionsTemplate)
