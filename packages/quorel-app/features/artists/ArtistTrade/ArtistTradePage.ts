import { page } from '#/components/page'
import { ArtistTradeTemplate } from './ArtistTradeTemplate'
import { artistTradeQuery, useArtistTrade } from './useArtistTrade'

export default page(useArtistTrade, ArtistTradeTemplate, artistTradeQuery)
