/*
 * Lets an artist create and edit the pre-sales of an event and shows how many people applied or
 * bought. Creating and updating share one path: `edited` builds a checked copy, the copy is
 * stored, and `linkTickets` then brings the tickets in line with it. A sale has either lottery
 * terms or first-come terms, fixed when it is created. The counts are not stored but gathered from
 * applications and orders on each read.
 */
import { randomUUID } from 'node:crypto'
import type { ArtistUpdatePreSaleInput } from '../../../quorel-app/schema/types.generated.ts'
import { failure, words } from '../failures.ts'
import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { ownEvent } from './events.ts'
import { statusOf } from './lotteryDraw.ts'
import { assignSent, missing, newest } from './shared.ts'

type Sale = Row<'PreSale'>

/**
 * An unknown id and another artist's sale both end as missing. The row itself is returned, so a
 * caller that assigns to it changes the store.
 */
export function ownSale(id: string | null | undefined, context: Context) {
  const artist = currentArtist(context)
  const sale = context.store.get('PreSale', id)
  if (sale?.artistId !== artist.id) throw missing('Pre-sale')
  return sale
}

/** A copy with the members that were sent; times arrive as text. */
function merged<T extends object>(stored: T, sent: object | null | undefined) {
  // Text in a member whose name ends in `At` becomes milliseconds: '1970-01-01T00:00:01Z' turns
  // into 1000. Null and numbers pass as sent.
  const members = Object.entries(sent ?? {}).map(([name, value]) => [
    name,
    name.endsWith('At') && typeof value === 'string' ? Date.parse(value) : value,
  ])
  // The changes go onto the spread copy, so the stored row stays as it was if a later check
  // throws.
  return assignSent({ ...stored }, Object.fromEntries(members))
}

/**
 * Expects the merged sale, not just the input, so that a new start is also held against an end
 * stored earlier. A period that lacks one of its ends is not checked.
 */
function checkPeriods({ startedAt, endedAt, lottery, firstComeFirstServed }: Sale) {
  const terms = lottery ?? firstComeFirstServed
  const periods = [
    [startedAt, endedAt],
    [lottery?.applicationStartedAt, lottery?.applicationEndedAt],
    [terms?.purchasableStartedAt, terms?.purchasableEndedAt],
  ]
  if (periods.some(([start, end]) => start && end && end < start))
    throw failure('A period ends before it starts.', {
      errorCode: 'INVALID_PERIOD',
      userMessage: words(
        '終了日時は開始日時より後に設定してください',
        'Please enter an end that is after the start.',
      ),
    })
}

function edited(
  sale: Sale,
  { lottery, firstComeFirstServed, ...inputs }: ArtistUpdatePreSaleInput,
  context: Context,
) {
  // Terms are merged just into the kind that the sale already has. Lottery terms sent for a
  // first-come sale are dropped, as `sale.lottery` is null there.
  const next: Sale = {
    ...merged(sale, inputs),
    lottery: sale.lottery && merged(sale.lottery, lottery),
    firstComeFirstServed:
      sale.firstComeFirstServed && merged(sale.firstComeFirstServed, firstComeFirstServed),
  }
  // Ownership is asked again just when the sale moves to another event. A new sale starts with its
  // event already set from `ownEvent`, so it skips this.
  if (next.eventId !== sale.eventId) ownEvent(next.eventId ?? '', context)
  // Tickets already on the sale are not checked again. An added id must lead to an item that this
  // artist issued; an unknown id fails the same comparison.
  const added = next.itemIds?.filter((id) => !sale.itemIds?.includes(id)) ?? []
  if (added.some((id) => context.store.get('Item', id)?.issuedArtistId !== sale.artistId))
    throw missing('Item')
  checkPeriods(next)
  // An edit sends all terms back, the time among them: mending a title must not start the draw.
  const isEcho =
    lottery?.purchasableStartedAt && next.lottery?.resultNoticedAt === sale.lottery?.resultNoticedAt
  // Sending a notice time asks for the draw, but just from the state 'ready'. If the purchase
  // start comes along and the notice time is unchanged, it is an echo and nothing starts; the same
  // notice time without a purchase start does count as the request.
  if (lottery?.resultNoticedAt && !isEcho && next.lottery?.resultNoticeStatus === 'ready')
    next.lottery.resultNoticeStatus = 'ready_for_notice'
  return next
}

/** A ticket names the sale that took it last: its store page then leads there instead of selling it. */
function linkTickets(sale: Sale, formerIds: Sale['itemIds'], store: Store) {
  const holds = ({ itemIds }: Sale, id: string) => !!itemIds?.includes(id)
  // Goes through former and present tickets alike. One that is in both lists comes up twice, which
  // changes nothing.
  for (const id of [...(formerIds ?? []), ...(sale.itemIds ?? [])]) {
    const item = store.get('Item', id)
    if (!item) continue
    // A newly added ticket is taken over even if another sale holds it. Say sale A lists a ticket
    // and then B adds it: the ticket names B. When B drops it, the search finds A and the ticket
    // names A again, or nothing if no sale lists it. If A drops it while it names B, it stays with
    // B.
    if (!formerIds?.includes(id)) item.preSaleId = sale.id
    else if (item.preSaleId === sale.id && !holds(sale, id))
      item.preSaleId = store.find('PreSale', (other) => holds(other, id))?.id
  }
  return sale
}

/**
 * The common shape of an order and an application, so that `aggregate` can count either.
 */
type Entry = { userId?: string | null; isKonbini: boolean; isPaid: boolean; isDue: boolean }

/** Counts people: whoever has ordered twice in one way is one buyer. */
function aggregate(entries: Entry[]) {
  // The set keeps each `userId` once. Two paid card orders of one person and one of another give a
  // `purchasedCount` of 2. Someone with one paid and one due konbini order counts once in each of
  // the two numbers.
  const count = (isKonbini: boolean, matches: (entry: Entry) => boolean) =>
    new Set(
      entries.filter((entry) => entry.isKonbini === isKonbini && matches(entry)).map(({ userId }) => userId),
    ).size
  const countsOf = (isKonbini: boolean) => {
    // The same state has two names: a due payment is unpaid for konbini but failed for a card. The
    // other number is always 0.
    const due = count(isKonbini, ({ isDue }) => isDue)
    return {
      appliedCount: count(isKonbini, () => true),
      purchasedCount: count(isKonbini, ({ isPaid }) => isPaid),
      unpaidCount: isKonbini ? due : 0,
      failedCount: isKonbini ? 0 : due,
    }
  }
  return { creditCard: countsOf(false), konbini: countsOf(true) }
}

const ordersOf = ({ id }: Sale, store: Store) =>
  store.filter('UserCartTransactionOrder', ({ preSaleId }) => preSaleId === id)

/**
 * A card order counts as paid as soon as it exists; a konbini order waits until its voucher is
 * completed.
 */
const buyersOf = (sale: Sale, store: Store) =>
  ordersOf(sale, store).map(({ userId, isKonbini, pendingPurchaseItem: voucher }) => ({
    userId,
    isKonbini: !!isKonbini,
    isPaid: !isKonbini || voucher?.status === 'completed',
    isDue: voucher?.status === 'waiting_payment',
  }))

const applicantsOf = ({ id }: Sale, store: Store) =>
  store.by('PreSaleLotteryApplicant', 'preSaleId', id).flatMap((application) => {
    // Uses the worked-out status, not the stored one, so that the counts agree with what
    // applicants see.
    const status = statusOf(application, store)
    // A cancelled application disappears from every number, `appliedCount` included.
    if (status === '60_canceled') return []
    return {
      userId: application.userId,
      isKonbini: application.paymentMethod === 'konbini',
      isPaid: status === '11_win_paid',
      isDue: status === '10_win' || status === '20_waiting_payment',
    }
  })

export const preSaleEditing: Resolvers = {
  Query: {
    artistPreSale(_, { id }, context) {
      const artist = currentArtist(context)
      // Another artist's sale reads as null here, where `ownSale` would throw.
      return context.store.find('PreSale', (sale) => sale.id === id && sale.artistId === artist.id) ?? null
    },
    artistPreSales(_, { eventId, pageInput }, context) {
      // Must come first: the filter below goes by the event alone and relies on this check of
      // whose event it is.
      ownEvent(eventId, context)
      const sales = context.store.filter('PreSale', (sale) => sale.eventId === eventId)
      return page(sales.sort(newest('createdAt')), pageInput)
    },
  },

  PreSale: {
    lottery: (sale, _, { store }) =>
      sale.lottery ? { ...sale.lottery, applicantAggregation: aggregate(applicantsOf(sale, store)) } : null,
    firstComeFirstServed: (sale, _, { store }) =>
      sale.firstComeFirstServed
        ? { ...sale.firstComeFirstServed, applicantAggregation: aggregate(buyersOf(sale, store)) }
        : null,
    purchasedCartTransactionOrders: (sale, _, { store, viewer }) =>
      ordersOf(sale, store).filter(({ userId }) => userId === viewer.id),
  },

  Mutation: {
    artistCreatePreSale(_, { inputs: { type, ...inputs } }, context) {
      const { id: eventId, artistId } = ownEvent(inputs.eventId ?? '', context)
      const isLottery = type === 'lottery'
      // The terms must fit the type. A lottery sent with nothing but first-come terms is refused
      // before anything is stored.
      if (!(isLottery ? inputs.lottery : inputs.firstComeFirstServed)) throw failure('The terms are missing.')
      const terms = { personalInformationRequirements: [] }
      // An empty sale for `edited` to fill in, so that a new one passes the same checks as an
      // update. `artistId` comes from the event and not from the input.
      const blank: Sale = {
        id: `presale-${randomUUID()}`,
        artistId,
        eventId,
        type,
        isPublished: false,
        isPremium: false,
        planId: null,
        itemIds: [],
        createdAt: Date.now(),
        lottery: isLottery ? { ...terms, resultNoticeStatus: 'none' } : null,
        firstComeFirstServed: isLottery ? null : terms,
      }
      // There are no former tickets, so every ticket of the sale counts as newly added.
      return linkTickets(context.store.insert('PreSale', edited(blank, inputs, context)), [], context.store)
    },
    artistUpdatePreSale(_, { id, inputs }, context) {
      const sale = ownSale(id, context)
      // Kept before `Object.assign` puts the new list on the row; `linkTickets` needs the former
      // one to see which tickets were dropped.
      const { itemIds } = sale
      return linkTickets(Object.assign(sale, edited(sale, inputs, context)), itemIds, context.store)
    },
  },
}
