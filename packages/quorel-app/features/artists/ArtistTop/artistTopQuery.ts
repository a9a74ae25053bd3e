import { ArtistThreadChannelOrderBy } from '#/api/enumerations/community'
import { SalesStatus } from '#/api/enumerations/items'
import { MissionType } from '#/api/enumerations/missions'
import { overview } from '#/shell/data/pagination'
import {
  ArtistTopDocument,
  ArtistTopForGuestDocument,
  type ArtistTopQueryVariables,
} from './ArtistTop.generated'

export const artistTopQuery = {
  signed: ArtistTopDocument,
  guest: ArtistTopForGuestDocument,
  variables: (artistId: string): ArtistTopQueryVariables => ({
    ...overview,
    artistId,
    artistIdString: artistId,
    rankingArtistId: artistId,
    missionsTypeFilter: [MissionType.Quiz, MissionType.ItemCollect],
    artistThreadChannelsInput: { artistId, options: { orderBy: ArtistThreadChannelOrderBy.CreatedAt } },
    filters: { isPublished: true, reviewStatus: 'accepted', salesStatus: SalesStatus.Active },
  }),
}
