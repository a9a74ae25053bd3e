import type { DeepPartial } from '@apollo/client/utilities'
import type * as Types from '#/schema/types.generated'
import { type Accepts, fits, isSameRecord, type MutationPatch, type Patch } from './patchVerbs'

type Answers = Types.Mutation
type Answer<Name extends keyof Answers> = DeepPartial<NonNullable<Answers[Name]>>
type Patches = { [Name in keyof Answers]?: MutationPatch<Answer<Name>> }

const addTickets = (ticketId: unknown, count: number | null | undefined, { root, edit }: Patch) =>
  edit(root.user).change('gachaTicket', (ticket: Types.UserGachaTicket | null, { id }) =>
    id === ticketId
      ? { __typename: 'UserGachaTicket', ...ticket, available: (ticket?.available ?? 0) + (count ?? 0) }
      : ticket,
  )

const buyGachaTicket: MutationPatch<DeepPartial<Types.GachaTicketPurchase>> = (order, patch) => {
  patch.balance((points) => points - (patch.args.inputs.point ?? 0))
  addTickets(patch.args.gachaTicketId, order.count, patch)
}

type CommentPatch = MutationPatch<DeepPartial<Types.Comment>>

function addReply(comment: object, { args, find, edit }: Patch) {
  const parent = edit(find('Comment', args.inputs.replyToId))
  parent.count('replyCount', 1)
  parent.prepend('replies', comment)
}

/** Takes a reply out of the comment that it answers; false when the comment is no reply. */
function removeReply(comment: DeepPartial<Types.Comment>, { find, edit }: Patch) {
  if (!comment.parentComment?.id) return false
  const parent = edit(find('Comment', comment.parentComment.id))
  parent.count('replyCount', -1)
  parent.removeEdge('replies', comment)
  return true
}

const addComment =
  (type: string): CommentPatch =>
  (comment, patch) => {
    if (patch.args.inputs.replyToId) return addReply(comment, patch)
    const owner = patch.edit(patch.find(type, patch.args.id))
    owner.count('commentCount', 1)
    owner.prepend('comments', comment)
  }

const removeComment =
  (type: string): CommentPatch =>
  (comment, patch) => {
    if (removeReply(comment, patch)) return
    const { args, find, edit } = patch
    const owner = edit(find(type, args.id))
    owner.count('commentCount', -1)
    owner.removeEdge('comments', comment)
    edit(find('Comment', args.commentId)).evict()
  }

const addThreadComment: CommentPatch = (comment, patch) => {
  const { args, find, edit } = patch
  const found = find('ArtistThreadChannel', args.id)
  const thread = edit(found)
  // One's own comment isn't unread.
  if (comment.createdAt) edit(found?.userUnread).set('lastReadAt', comment.createdAt + 1)
  if (args.inputs.replyToId) return addReply(comment, patch)
  thread.prepend('comments', comment)
  thread.count('commentCount', 1)
  thread.set('latestComment', comment)
  thread.change('commentUsers', (users: object[] | null) =>
    !comment.commenter || users?.some((user) => isSameRecord(user, comment.commenter))
      ? users
      : [...(users ?? []), comment.commenter],
  )
}

const removeThreadComment: CommentPatch = (comment, patch) => {
  if (removeReply(comment, patch)) return
  const { args, find, edit } = patch
  const found = find('ArtistThreadChannel', args.id)
  const deleted = find('Comment', args.commentId)
  const others = ((found?.comments?.edges ?? []) as { node: Types.Comment }[])
    .map((edge) => edge.node)
    .filter((other) => !isSameRecord(other, deleted))
  const commenter = deleted?.commenter
  const latest = others[0] ?? null
  const wroteMore = others.some((other) => isSameRecord(other.commenter, commenter))
  const thread = edit(found)
  thread.removeEdge('comments', deleted)
  thread.count('commentCount', -1)
  thread.change('latestComment', (current: object | null) =>
    isSameRecord(current, deleted) ? latest : current,
  )
  if (!wroteMore)
    thread.change('commentUsers', (users: object[] | null) =>
      users?.filter((user) => !isSameRecord(user, commenter)),
    )
  edit(deleted).evict()
}

/** An answered trade moves from the open lists to those of its new status. */
const answerTrade =
  (
    status: Types.TradeCandidateNegotiationStatus,
    outcome: Types.TradeNegotiationStatus,
  ): MutationPatch<DeepPartial<Types.TradeNegotiation>> =>
  (trade, { root, find, edit }) => {
    edit(find('TradeNegotiation', trade.id)).set('status', outcome)
    const lists = edit(root)
    const artists = new Set<unknown>()
    lists.removeEdge('tradeMyCandidates', (candidate: Types.TradeCandidate, list) => {
      if (candidate.tradeNegotiation?.id !== trade.id) return false
      artists.add(list.artistId)
      return leavesOpenList(list.status, status)
    })
    const entersList: Accepts = (list) =>
      !!list.status?.includes(status) &&
      !list.status.includes('in_progress') &&
      (!list.artistId || artists.has(list.artistId))
    lists.prepend('tradeMyCandidates', { __typename: 'TradeCandidate', tradeNegotiation: trade }, entersList)
  }

const leavesOpenList = (wanted: string[] | undefined, status?: string | null) =>
  !!wanted?.includes('in_progress') && !wanted.includes(status ?? '')

const joinMembership: MutationPatch<DeepPartial<Types.Patron>> = (patron, { edit }) => {
  edit(patron.artist).set('patron', patron)
  edit(patron.user).change('organizationPatrons', (patrons: object[] | null) => [
    patron,
    ...(patrons ?? []).filter((other) => !isSameRecord(other, patron)),
  ])
}

const evict =
  (type: string): MutationPatch<object> =>
  (_, { args, find, edit }) =>
    edit(find(type, args.id)).evict()

const setPickedUp =
  (isCompleted: boolean): MutationPatch<object> =>
  (_, { args, find, edit }) =>
    edit(find('PickupUser', args.inputs.pickupUserId)).set('isCompleted', isCompleted)

/** Of a day's mark only the service knows whether it was the ticket's last. */
const countUsed =
  (by: 1 | -1): MutationPatch<object> =>
  (_, { args, find, edit }) => {
    for (const { itemId, serialIds, throughTicketName } of args.inputs.items as Types.TicketItemInput[])
      if (!throughTicketName) edit(find('Item', itemId)).count('usedNumber', by * serialIds.length)
  }

function setCard(card: object | null, { root, edit }: Patch) {
  edit(root).set('paymentSource', card)
  edit(root.user).set('credit', card)
}

const setWallet =
  (owner: 'user' | 'artist') =>
  ({ address, walletType }: DeepPartial<Types.CryptoWallet>, { root, edit }: Patch) =>
    edit(root[owner]).set('cryptoWallet', { __typename: 'CryptoWallet', address, walletType })

const removeCart = ({ root, edit }: Patch) => edit(root).count('userCartCount', -1)

function unlistCart(cart: object, patch: Patch) {
  patch.edit(patch.root).removeEdge('userCarts', cart)
  removeCart(patch)
}

const threadFilters = ({ category, isOfficial }: DeepPartial<Types.ArtistThreadChannel>) =>
  ['my_thread', category, isOfficial && 'official'].filter(Boolean)

/** What else changes when a mutation has been answered, beside the answered object itself. */
export const mutationPatches: Patches = {
  // Balances and counters
  purchaseGachaTicketByPoint: buyGachaTicket,
  purchaseGachaTicketByPointInBulk: buyGachaTicket,
  chargePrepaidPoint: (charge, { balance }) => balance((points) => charge.prepaidPointBalance ?? points),
  purchaseItemImmediately: (order, { args, balance }) => {
    if (order.paymentType === 'prepaid_point') balance((points) => points - (args.inputs.price ?? 0))
  },
  purchaseItemByPoint: (order, { args, find, edit, balance }) => {
    balance((points) => points - (args.prepaidPoint ?? 0))
    const owned = { __typename: 'UserItem', item: order.item }
    edit(find('User', order.userId)).prepend(
      'organizationPortfolios',
      owned,
      fits({ type: order.item?.type }),
    )
  },
  obtainLoginBonus: (login, patch) => {
    const { type, metadata } = login.loginBonusUser?.obtainedBonuses?.at(-1) ?? {}
    if (type === 'point') patch.balance((points) => points + (metadata?.point ?? 0))
    if (type === 'gachaTicket') addTickets(metadata?.gachaTicket?.id, metadata?.count, patch)
  },
  createLiveStreamComment: (_, { args, balance }) => {
    const points = args.inputs.tip?.points
    if (points) balance((balanceBefore) => balanceBefore - points)
  },
  checkoutCart: (order, patch) => {
    removeCart(patch)
    if (order.isKonbini) patch.edit(patch.root.user).set('hasWaitingPaymentItems', true)
  },
  deleteCart: unlistCart,
  removeFromCart: (cart, patch) => {
    if (cart.totalCount === 0) unlistCart(cart, patch)
  },
  verifySMSCode: ({ verified }, { root, edit }) => edit(root.user).set('isPhoneNumberVerified', verified),

  // Comments and replies
  createItemComment: addComment('Item'),
  createMissionComment: addComment('Mission'),
  deleteItemComment: removeComment('Item'),
  deleteMissionComment: removeComment('Mission'),
  createArtistThreadComment: addThreadComment,
  deleteArtistThreadComment: removeThreadComment,
  createTradeComment: (comment, { args, find, edit }) =>
    edit(find('TradeNegotiation', args.id)).prepend('comments', comment),
  replyPost: (reply, { args, find, edit }) => {
    const post = edit(find('Post', args.inputs.postId))
    post.count('replyCount', 1)
    post.prepend('replies', reply)
  },
  deletePostReply: (reply, { find, edit }) => {
    const post = edit(find('Post', reply.replyToId))
    post.count('replyCount', -1)
    post.removeEdge('replies', reply)
  },

  // Follows, trades and memberships
  follow: (follower, { edit }) => edit(follower.user).prepend('organizationFollowees', follower),
  unfollow: (follower, { edit }) => edit(follower.user).removeEdge('organizationFollowees', follower),
  cancelTradeRequest: (trade, { root, edit }) =>
    edit(root).removeEdge(
      'tradeNegotiationsMyRequests',
      (request: Types.TradeNegotiation, list) =>
        request.id === trade.id && leavesOpenList(list.status, trade.status),
    ),
  acceptTradeRequest: answerTrade('accepted', 'agreed'),
  declineTradeRequest: answerTrade('rejected', 'broken_off'),
  createIapSubscription: joinMembership,
  startSubscription: joinMembership,
  startPendinggSubscription: (answer, { args, root, find, edit }) => {
    edit(root.user).set('hasWaitingPaymentItems', true)
    if (answer.__typename === 'PendingPurchaseItem')
      edit(find('Artist', args.artistId)).set('pendingPurchasePatron', answer)
  },

  // Lotteries
  applyPreSaleLottery: ({ id }, { args, root, find, edit }) => {
    const application = { __typename: 'PreSaleLotteryApplicant', id, status: '30_waiting_lottery' }
    // Apart from a cancelled application, which may have the same id but other wishes.
    edit(root).change('preSaleLotteryApplicant', (stored, { preSaleId }) =>
      preSaleId === args.inputs.preSaleId ? application : stored,
    )
    // The list keeps the row of that one. Its page, which also needs the order, waits for the new wishes.
    const cancelled = edit(find(application.__typename, id))
    cancelled.set('status', application.status)
    cancelled.evict('cartTransactionOrder')
  },
  payPreSaleLottery: (_, { args, root, edit }) =>
    edit(root).change('preSaleLotteryApplicant', (stored, { preSaleId }) => {
      if (preSaleId === args.inputs.preSaleId) edit(stored).set('status', '11_win_paid')
      return stored
    }),
  updatePreSaleLotteryResultFromCsv: (_, { args, find, edit }) =>
    edit(find('PreSale', args.inputs.preSaleId)).change('lottery', (lottery: Types.PreSaleLottery | null) =>
      lottery?.resultNoticeStatus === 'none' ? { ...lottery, resultNoticeStatus: 'ready' } : lottery,
    ),

  // Threads and posts
  createArtistThreadChannel: (thread, { args, root, edit }) => {
    if (args.inputs.status === 'draft') return
    edit(root).prepend('artistThreadChannels', thread, ({ inputs }) => {
      const filter = inputs?.options?.filter
      return (
        fits({ artistId: args.inputs.artistId ?? thread.artistId ?? undefined })(inputs ?? {}) &&
        (!filter || threadFilters(thread).includes(filter))
      )
    })
  },
  archiveArtistThreadChannel: evict('ArtistThreadChannel'),
  updateUserUnread: ({ totalUnreadMentionCount: count }, { args, find, edit }) => {
    if (typeof count === 'number')
      edit(find('Artist', args.inputs.artistId)).set('totalUnreadMentionCount', count)
  },
  createPost: (post, { args, find, edit }) => {
    const resourceType = post.resourceType ?? args.inputs.resourceType
    const facts = {
      resourceType,
      resourceTypes: resourceType,
      status: post.status ?? args.inputs.status,
      categoryId: post.categoryId ?? args.inputs.categoryId ?? null,
    }
    edit(find('Artist', post.artistId)).prepend('posts', post, fits(facts))
  },
  deletePost: (post, { find, edit }) => edit(find('Artist', post.artistId)).removeEdge('posts', post),

  // The console's lists
  createAcceptedItem: (item, { args, root, edit }) => {
    const { type = args.inputs?.type, title = args.inputs?.title, isPublished = false, salesStatus } = item
    edit(root).prepend('artistItems', item, ({ filters }) => {
      const { searchTerm = '', ...wanted } = filters ?? {}
      return (
        fits({ type, isPublished, salesStatus })(wanted) &&
        `${title}`.toLowerCase().includes(searchTerm.toLowerCase())
      )
    })
  },
  artistRemoveItem: evict('Item'),
  createCollection: (collection, { root, edit }) =>
    edit(root).prepend('artistCollections', collection, ({ orderBy }) => orderBy !== 'asc'),
  addItemToCollection: (item, { args, find, edit }) => {
    const found = find('Collection', args.collectionId)
    const collection = edit(found)
    collection.count('itemCount', 1)
    collection.append('collectionItems', item)
    if (found) edit(find('Item', args.itemId)).set('collection', found)
  },
  removeItemFromCollection: (_, { args, find, edit }) => {
    const collection = edit(find('Collection', args.collectionId))
    collection.count('itemCount', -1)
    collection.removeEdge('collectionItems', (item: Types.CollectionItem) => item.id === args.itemId)
    edit(find('Item', args.itemId)).set('collection', null)
  },
  removeCollection: evict('Collection'),
  createMission: (mission, { args, root, edit }) =>
    edit(root).prepend('artistMissions', mission, fits({ typeFilter: mission.type ?? args.inputs.type })),
  deleteMission: evict('Mission'),
  applyMerchItemDelivery: (items, { root, edit }) =>
    edit(root).removeEdge('deliveryItems', (node: object) => items.some((item) => isSameRecord(item, node))),
  purchaseResaleItem: (_, { args, find, edit }) =>
    edit(find('ItemResaleRaffleUser', args.inputs.resaleRaffleId)).set('status', '60_purchased'),
  useEventPickupTickets: setPickedUp(true),
  artistUseEventPickupTickets: setPickedUp(true),
  artistUseTickets: countUsed(1),
  artistUnuseTickets: countUsed(-1),
  artistUnuseEventPickupTickets: setPickedUp(false),
  artistRemoveCollectionFromEvent: (_, { args, find, edit }) =>
    edit(find('Event', args.inputs.eventId)).removeEdge(
      'eventCollections',
      (collection: Types.EventCollection) => collection.id === args.inputs.collectionId,
    ),
  artistDeleteEvent: evict('Event'),
  artistCreateOrganizationNotification: (notice, { args, root, edit }) =>
    edit(root).prepend(
      'artistOrganizationOfficialNotifications',
      notice,
      fits({ status: notice.status ?? args.inputs.status }),
    ),
  artistArchiveOrganizationNotification: evict('OrganizationNotification'),

  // Cards and shared tickets
  authorizeWallet: setWallet('user'),
  artistAuthorizeWallet: setWallet('artist'),
  createPaymentSource: setCard,
  deletePaymentSource: (card, patch) => {
    setCard(null, patch)
    patch.edit(card).evict()
  },
  cancelTicketDistribution: (link, { find, edit }) => {
    edit(find('ItemSerial', link.serialId)).set('ticketDistributionLink', null)
    edit(link).evict()
  },
}
