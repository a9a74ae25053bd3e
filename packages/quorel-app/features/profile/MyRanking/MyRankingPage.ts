import { page } from '#/components/page'
import { MyRankingTemplate } from './MyRankingTemplate'
import { useMyRanking } from './useMyRanking'

export default page(useMyRanking, MyRankingTemplate)
