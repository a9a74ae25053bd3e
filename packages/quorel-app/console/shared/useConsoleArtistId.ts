import { useCurrentUser } from '#/shell/session/session'

/** The console acts for whoever is signed in. */
export const useConsoleArtistId = () => useCurrentUser().user?.uid ?? ''
