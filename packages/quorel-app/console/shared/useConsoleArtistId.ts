import { useCurrentUser } from '#/shell/session/session'

/** The console acts for whoever is signed in. */
export const useConsoleArtistId = () => useCurrentUser().user?.uid ?? ''

type Owned =
  | { artistId: string | null; artist?: { id: string } | null }
  | { artistId?: undefined; artist: { id: string } | null }

/** What an artist may not edit is as good as missing. */
export function useOwnRecord() {
  const id = useConsoleArtistId()
  return <Record extends Owned>(record?: Record | null) => {
    const owner = record?.artistId ?? record?.artist?.id
    return owner && owner !== id ? null : record
  }
}
