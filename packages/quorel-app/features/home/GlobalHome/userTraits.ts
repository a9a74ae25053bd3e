interface Known {
  patrons?: readonly unknown[] | null
  campaigns?: readonly { id: string }[] | null
}

// The longest value that the analytics service keeps.
const campaignsLength = 36

/** What analytics is told about the user; empty traits are left out. */
export function userTraits(isAnonymous: boolean, { patrons, campaigns }: Known) {
  const entries = (campaigns ?? []).map(({ id }) => id).join(',')
  return {
    user_type: isAnonymous ? 'guest' : patrons?.length ? 'paid' : 'free',
    ...(entries && { entry_campaigns: entries.slice(0, campaignsLength) }),
  }
}
