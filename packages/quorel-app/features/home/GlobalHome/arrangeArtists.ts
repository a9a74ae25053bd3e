interface Choice {
  /** In the order of the organization; without any the search decides. */
  topDisplayArtistIds?: readonly string[] | null
  blockedUsers: readonly string[]
}

/** The artists of the home: none that the fan has blocked, in the order that the organization wants. */
export function arrangeArtists<Artist extends { id: string }>(
  found: readonly Artist[],
  { topDisplayArtistIds, blockedUsers }: Choice,
): Artist[] {
  const shown = found.filter(({ id }) => !blockedUsers.includes(id))
  if (!topDisplayArtistIds?.length) return shown
  return topDisplayArtistIds.flatMap((id) => shown.find((artist) => artist.id === id) ?? [])
}
