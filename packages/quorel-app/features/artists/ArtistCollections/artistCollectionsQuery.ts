import {
  ArtistCollectionsDocument,
  type ArtistCollectionsQueryVariables,
} from './ArtistCollections.generated'

export const artistCollectionsQuery = {
  signed: ArtistCollectionsDocument,
  guest: ArtistCollectionsDocument,
  variables: (artistId: string): ArtistCollectionsQueryVariables => ({ userCollectionsArtistId: artistId }),
}
