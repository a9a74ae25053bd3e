import { useApolloClient } from '@apollo/client/react'
import { useMessage } from '#/i18n/messages'
import { type ArtistTopArtistFragment, FollowDocument, UnfollowDocument } from './ArtistTop.generated'

/** Only its id until the artist has come. */
type Followed = { id: string } & Partial<Pick<ArtistTopArtistFragment, 'displayName' | 'avatar'>>

/** The answer that the service is going to give. */
function follower(userId: string | undefined, artist: Followed, follows: boolean) {
  const id = `${userId}:${artist.id}`
  return {
    __typename: 'Follower' as const,
    id,
    user: { __typename: 'User' as const, id: userId ?? '' },
    artist: {
      __typename: 'Artist' as const,
      id: artist.id,
      displayName: artist.displayName ?? '',
      avatar: artist.avatar ?? null,
      follower: follows ? { __typename: 'Follower' as const, id, artistId: artist.id } : null,
    },
  }
}

/** Follows and unfollows an artist. The screen shows it at once; a refused one goes back and says why. */
export function useFollow(artist: Followed, userId?: string) {
  const client = useApolloClient()
  const { showError } = useMessage()
  const variables = { artistId: artist.id }
  return {
    onFollow: () =>
      client
        .mutate({
          mutation: FollowDocument,
          variables,
          optimisticResponse: { follow: follower(userId, artist, true) },
        })
        .catch(showError),
    onUnfollow: () =>
      client
        .mutate({
          mutation: UnfollowDocument,
          variables,
          optimisticResponse: { unfollow: follower(userId, artist, false) },
        })
        .catch(showError),
    followQuietly: () => client.mutate({ mutation: FollowDocument, variables }).catch(() => undefined),
  }
}
