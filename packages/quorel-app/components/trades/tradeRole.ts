type User = { id?: string | null } | null

interface Parties {
  request?: { requestedByUser?: User } | null
  candidates?: readonly ({ user?: User } | null | undefined)[] | null
}

type TradeRole = 'requester' | 'candidate' | 'onlooker'

/** Whoever isn't known to be one of the two parties only looks on. */
export function tradeRole({ request, candidates }: Parties, userId?: string | null): TradeRole {
  if (!userId) return 'onlooker'
  if (userId === request?.requestedByUser?.id) return 'requester'
  return userId === candidates?.[0]?.user?.id ? 'candidate' : 'onlooker'
}
