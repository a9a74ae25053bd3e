import { useEffect } from 'react'
import type { ArtistBottomTabFragment, ArtistSmallDetailFragment } from '#/api/fragments/artists.generated'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { currentArtistVar } from '#/shell/data/sharedValues'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type TabUser, useTabViewer } from './useTabViewer'

interface TabAnswer {
  /** A page may ask for the live stream apart. */
  artist?: (ArtistBottomTabFragment & Partial<Pick<ArtistSmallDetailFragment, 'currentLive'>>) | null
  user?: TabUser | null
}

/** The artist of the route; a standalone tenant has none in its paths. */
export const useArtistId = () => useRouteNavigation().router.query.artistId ?? runtimeConfig.artistId

/** The part of a header that leads back, and to the artist's home when the run began here. */
export const backToArtistHome = (artistId: string) => ({
  back: true,
  defaultBackPage: generatePath(routes.ArtistTop, { artistId: artistId || '#' }),
})

const shownOf = (artist: ArtistBottomTabFragment | null) =>
  JSON.stringify([artist?.id, artist?.avatar?.smallUri, artist?.appLinks, artist?.totalUnreadMentionCount])

/** The answer's artist becomes the one whom the tab bar shows. Each tab has its own record of the same artist. */
export function setCurrentArtist({ artist }: TabAnswer) {
  if (artist && shownOf(artist) !== shownOf(currentArtistVar())) currentArtistVar(artist)
}

/** What `ArtistTabPage` needs of a tab's answer: `<ArtistTabPage {...state.tab}>`. */
export function useArtistTab({ artist, user }: TabAnswer = {}) {
  useEffect(() => setCurrentArtist({ artist }), [artist])
  return {
    artistId: useArtistId(),
    artistName: artist?.displayName,
    isLive: !!artist?.currentLive,
    viewer: useTabViewer(user),
  }
}
