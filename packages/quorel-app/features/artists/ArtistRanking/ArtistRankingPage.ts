import { page } from '#/components/page'
import { ArtistRankingTemplate } from './ArtistRankingTemplate'
import { useArtistRanking } from './useArtistRanking'

export default page(useArtistRanking, ArtistRankingTemplate)
