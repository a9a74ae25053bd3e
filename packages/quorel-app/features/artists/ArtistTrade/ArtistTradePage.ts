import { page } from '#/components/page'
import { ArtistTradeTemplate } from './ArtistTradeTemplate'
import { useArtistTrade } from './useArtistTrade'

export default page(useArtistTrade, ArtistTradeTemplate)
