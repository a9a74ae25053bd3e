import { page } from '#/components/page'
import { RecommendCollectionsTemplate } from './RecommendCollectionsTemplate'
import { useRecommendCollections } from './useRecommendCollections'

export default page(useRecommendCollections, RecommendCollectionsTemplate)
