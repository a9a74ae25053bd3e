/** Query options for a step that sends on what it shows: stored prices or records may be out of date. */
export const freshlyAsked = { fetchPolicy: 'network-only', nextFetchPolicy: 'cache-first' } as const
