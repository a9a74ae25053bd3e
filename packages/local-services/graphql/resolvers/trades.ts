/*
 * Runs the exchange of item copies between a requester and a candidate, from the request through
 * comments to an answer or a withdrawal. A new request only names the copies; they change hands
 * when the candidate accepts, and both sides are checked at each of these two moments. Copies
 * named in a waiting request are locked for other requests. That lock is worked out from the open
 * trades, so it ends by itself when a trade is answered, withdrawn or out of time. Reads go
 * through the derived status, because an overdue trade still has its old status in the store.
 */
import type { TradeCommentInput, TradeItemInput } from '../../../quorel-app/schema/types.generated.ts'
import { failure, words } from '../failures.ts'
import { page } from '../pages.ts'
import { printOf } from '../prints.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { commentsOn, createComment } from './comments.ts'
import { isOnProfile } from './holdings.ts'
import { isOnResale } from './resaleMarket.ts'
import { missing, newest, requireUser } from './shared.ts'
import { isOver, lockedSerialIds, openTrades, statusOf, type Trade } from './tradeStates.ts'

const week = 7 * 86_400_000

/**
 * The candidate's view of a trade's stored status: an agreed and a completed trade both read as
 * accepted.
 */
const candidateStatuses: Record<string, string> = {
  in_progress: 'in_progress',
  agreed: 'accepted',
  completed: 'accepted',
  broken_off: 'rejected',
  dropped: 'dropped',
}

/**
 * Time is asked first, so a request that ran out reads as expired and one that was declined as
 * rejected, though the trade's own status is broken_off for both.
 */
const candidateStatusOf = (trade: Trade) =>
  isOver(trade) ? 'expired' : candidateStatuses[trade.status ?? '']

const notTradable = () =>
  failure('The item is not for trade.', {
    errorCode: 'ITEM_NOT_TRADABLE',
    userMessage: words('このアイテムはトレードできません', 'This item cannot be traded.'),
  })

/** The copies that one side gives, which must be free for a trade. */
function readSide(
  items: { itemId?: string | null; serialId?: string | null }[] | null | undefined,
  userId: string | null | undefined,
  { store }: Context,
) {
  // The copy must be both held and owned by this side and belong to the named item. A missing user
  // id is refused first, as it could otherwise match a copy without a user.
  const serials = (items ?? []).map(({ itemId, serialId }) => {
    const serial = store.get('ItemSerial', serialId)
    if (!userId || serial?.userId !== userId || serial.ownerId !== userId || serial.itemId !== itemId) {
      throw missing('Item')
    }
    const isProtected =
      store.marks.has(`protect ${userId} ${itemId}`) || isOnProfile(store, userId, itemId) || printOf(serial)
    // Used tickets, protected items, items on the profile, copies with a print and copies on
    // resale all stay out of trades.
    if (serial.ticketStatus?.isUsed || isProtected || isOnResale(serial.id, store)) throw notTradable()
    return serial
  })
  // A side without copies is refused, so a trade is never a gift. Callers may rely on at least one
  // serial.
  if (!serials.length) throw missing('Item')
  return serials
}

/**
 * Renames the input's serialId to the stored itemSerialId, the name by which locks are found;
 * itemsOf turns it back for readSide.
 */
const namedItems = (items: TradeItemInput[] | null | undefined) =>
  items?.map(({ itemId, serialId }) => ({ itemId, itemSerialId: serialId })) ?? []

/**
 * An absent or empty text posts nothing. The trade's id is the comment's target, so the trade must
 * exist first.
 */
const say = (trade: Trade, comment: TradeCommentInput | null | undefined, context: Context) => {
  if (comment?.content)
    createComment(null, { id: trade.id, inputs: { content: comment.content } as never }, context)
}

/** The trade as long as it waits, for the one whose turn it is. */
function openTrade(id: string, tradeCandidateId: string, side: 'request' | 'candidate', context: Context) {
  const user = requireUser(context)
  const trade = context.store.get('TradeNegotiation', id)
  const candidate = trade?.candidates?.find((entry) => entry.id === tradeCandidateId)
  // The requester decides on a withdrawal, the named candidate on an answer.
  const decider = side === 'request' ? trade?.request?.requestedByUserId : candidate?.userId
  // An unknown trade, an unknown candidate and the wrong person all get the same error.
  if (!trade || !candidate || decider !== user.id) throw missing('Trade')
  // The derived status is needed here: an overdue trade is still stored as in_progress and could
  // otherwise be accepted late.
  if (statusOf(trade) !== 'in_progress') {
    throw failure('The trade is over.', {
      errorCode: 'TRADE_CLOSED',
      userMessage: words('このトレードは終了しています', 'This trade has ended.'),
    })
  }
  return { trade, candidate }
}

const itemsOf = (items: { itemId?: string | null; itemSerialId?: string | null }[] | null | undefined) =>
  items?.map(({ itemId, itemSerialId }) => ({ itemId, serialId: itemSerialId }))

/**
 * Without the check on the viewer's id, an absent id would match a trade whose requester is absent
 * too.
 */
const mine =
  ({ viewer }: Context, artistId?: string | null) =>
  (trade: Row<'TradeNegotiation'>) =>
    !!viewer.id &&
    trade.request?.requestedByUserId === viewer.id &&
    (!artistId || trade.artistId === artistId)

/**
 * No list, or an empty one, asks for all statuses.
 */
const isAsked = (status: string[] | null | undefined, own: string | null | undefined) =>
  !status?.length || status.includes(own ?? '')

/** The waiting requests in which the viewer offers the item. */
export const openOffersOf = (id: string, context: Context) =>
  openTrades(context.store)
    .filter(mine(context))
    .filter(({ request }) => request?.providableItems?.some(({ itemId }) => itemId === id))

/** Those in which somebody asks the viewer for it. */
export const openRequestsFor = (id: string, context: Context) =>
  openTrades(context.store).filter(({ candidates }) =>
    candidates?.some(
      ({ userId, candidateItems }) =>
        userId === context.viewer.id && candidateItems?.some(({ itemId }) => itemId === id),
    ),
  )

export const trades: Resolvers = {
  Query: {
    tradeNegotiation: (_, { id }, { store }) => store.get('TradeNegotiation', id) ?? null,
    artistTradeNegotiations: (_, { artistId, pageInput }, { store }) =>
      page(
        store.filter('TradeNegotiation', (trade) => trade.artistId === artistId).sort(newest('createdAt')),
        pageInput,
      ),
    tradeNegotiationsMyRequests: (_, { artistId, status, pageInput }, context) =>
      page(
        context.store
          .filter('TradeNegotiation', mine(context, artistId))
          .filter((trade) => isAsked(status, statusOf(trade)))
          .sort(newest('createdAt')),
        pageInput,
      ),
    // Yields one entry for each candidate record of the viewer, so the page counts candidates, not
    // trades. Each carries its trade along, and the status filter uses the candidate's words, such
    // as accepted or expired.
    tradeMyCandidates: (_, { artistId, status, pageInput }, { store, viewer }) =>
      page(
        store
          .filter('TradeNegotiation', (trade) => !artistId || trade.artistId === artistId)
          .filter((trade) => isAsked(status, candidateStatusOf(trade)))
          .sort(newest('createdAt'))
          .flatMap((trade) =>
            (trade.candidates ?? [])
              .filter(({ userId }) => !!viewer.id && userId === viewer.id)
              .map((candidate) => ({ ...candidate, __typename: 'TradeCandidate', tradeNegotiation: trade })),
          ),
        pageInput,
      ),
  },

  TradeNegotiation: {
    status: statusOf,
    comments: (trade, { pageInput }, context) => page(commentsOn(trade.id, context), pageInput),
  },
  Mutation: {
    createTradeRequest(_, { inputs }, context) {
      const { id: userId } = requireUser(context)
      const { store } = context
      const { providableItems, candidateUserId, candidateItems, requestComment } = inputs
      if (candidateUserId === userId) throw missing('User')
      // Each side is read with its own user's id, so nobody can offer or ask for copies that the
      // named person does not have.
      const offered = readSide(providableItems, userId, context)
      const wanted = readSide(candidateItems, candidateUserId, context)
      // Checked on both sides: a copy offered in one waiting request can be neither offered nor
      // wanted in another.
      const locked = lockedSerialIds(store)
      if ([...offered, ...wanted].some(({ id }) => locked.has(id))) throw notTradable()
      // The trade belongs to the artist who issued the first wanted item. The request lapses a
      // week after it is made.
      const trade = store.insert('TradeNegotiation', {
        artistId: store.get('Item', wanted[0]?.itemId)?.issuedArtistId ?? undefined,
        status: 'in_progress',
        createdAt: Date.now(),
        expiredAt: Date.now() + week,
        request: {
          id: crypto.randomUUID(),
          requestedByUserId: userId,
          providableItems: namedItems(providableItems),
        },
        candidates: [
          { id: crypto.randomUUID(), userId: candidateUserId, candidateItems: namedItems(candidateItems) },
        ],
      })
      say(trade, requestComment, context)
      return trade
    },
    createTradeComment(_, args, context) {
      const { id } = requireUser(context)
      const trade = context.store.get('TradeNegotiation', args.id)
      if (!trade) throw missing('Trade')
      // Comments are open to the requester and the candidates whatever the trade's status, so they
      // can still write after it has ended.
      const isParty =
        trade.request?.requestedByUserId === id || trade.candidates?.some(({ userId }) => userId === id)
      if (!isParty) throw failure('Not yours.', { code: 'FORBIDDEN' })
      return createComment(null, args, context)
    },
    acceptTradeRequest(_, { inputs: { id, tradeCandidateId, acceptComment } }, context) {
      const { trade, candidate } = openTrade(id, tradeCandidateId, 'candidate', context)
      const requesterId = trade.request?.requestedByUserId
      // Both sides are read again, since a copy may have been used, protected or listed since the
      // request. Both reads come before the first write, so a refusal leaves no half-done
      // exchange. The lock is not asked here: this trade itself holds it and would refuse its own
      // copies.
      const given = readSide(itemsOf(trade.request?.providableItems), requesterId, context)
      const taken = readSide(itemsOf(candidate.candidateItems), candidate.userId, context)
      const now = Date.now()
      // Holder and owner move together, because readSide demands that both match before a copy can
      // be traded again.
      for (const serial of given)
        Object.assign(serial, { userId: candidate.userId, ownerId: candidate.userId, obtainedDate: now })
      for (const serial of taken)
        Object.assign(serial, { userId: requesterId, ownerId: requesterId, obtainedDate: now })
      trade.status = 'agreed'
      say(trade, acceptComment, context)
      return trade
    },
    declineTradeRequest(_, { inputs: { id, tradeCandidateId, declineComment } }, context) {
      const { trade } = openTrade(id, tradeCandidateId, 'candidate', context)
      // No copy has moved yet, so the new status is all it takes to free both sides' locks.
      trade.status = 'broken_off'
      say(trade, declineComment, context)
      return trade
    },
    cancelTradeRequest(_, { inputs: { id, tradeCandidateId } }, context) {
      // Only the requester passes this check; the candidate declines instead.
      const { trade } = openTrade(id, tradeCandidateId, 'request', context)
      trade.status = 'dropped'
      return trade
    },
  },
}
