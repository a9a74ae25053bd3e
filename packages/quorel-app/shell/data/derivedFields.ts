import { makeVar } from '@apollo/client'
import type { FieldPolicy } from '@apollo/client/cache'
import type { DeepPartial } from '@apollo/client/utilities'
import { DateFormatter, formatAddress, PostalCodeFormatter } from '#/i18n/formats'
import { formatBirthday, formatInJapan } from '#/i18n/japanTime'
import { i18n, subscribeToLanguage } from '#/i18n/translations'
import type * as Types from '#/schema/types.generated'
import type { ObjectTypes } from '#/schema/types.generated'
import { formatAmount, formatPhoneNumber } from './amounts'
import { isPast, isToCome, now } from './clock'
import { aboutDateRange, dateArray, dateRange } from './eventDates'
import { planRelationship, planTitle } from './memberships'
import { nationalPhone } from './nationalPhone'
import {
  actualTotalAmount,
  isPickupExpired,
  itemsString,
  pickupOrder,
  pickupRemainingTime,
  ticketItemSerialsInput,
} from './pickupOrders'
import { original, ownerView, storedView } from './storedView'

interface Context {
  /** What the service answered for the field itself. */
  stored: unknown
  signedInUser: DeepPartial<Types.User> | null
  /** The artist whose page asks. */
  artist: DeepPartial<Types.Artist> | null
}

type Rule<T> = (object: T, context: Context) => unknown
type Time = number | null
type Moment = number | string
type With<Field extends string, Value> = { [F in Field]?: Value }

const language = makeVar(i18n.language)
subscribeToLanguage(() => language(i18n.language))

/** Marks a text whose words are the date library's own: the cache computes it anew in another language. */
function inLanguage<Text>(text: Text) {
  language()
  return text
}

const timeRule =
  (format: (time: Moment) => unknown) =>
  <F extends string>(field: F) =>
  (object: With<F, Moment | null>) => {
    const time = object[field]
    return time === undefined || time === null ? null : format(time)
  }

const dateTime = timeRule(DateFormatter.format)
const date = timeRule((time) => DateFormatter.formatDate(time))
// What takes place at a venue.
const japaneseDate = timeRule((time) => formatInJapan(time as number))
const japaneseTime = timeRule((time) => formatInJapan(time as number, 'YYYY/MM/DD HH:mm'))
const relative = timeRule((time) => inLanguage(DateFormatter.formatRelative(time)))
const seconds = timeRule((time) => DateFormatter.formatDate(time, 'YYYY/MM/DD HH:mm:ss'))
const longDate = timeRule((time) => inLanguage(DateFormatter.formatDate(time, 'LL HH:mm')))

const amount =
  <F extends string>(field: F) =>
  (object: With<F, number | null>) =>
    formatAmount(object[field])

const accountId = (object: With<'accountId', string | null>) =>
  object.accountId ? `@${object.accountId}` : null

const isExpired = (object: With<'expiredAt', Time>) => isPast(object.expiredAt)

/** The smaller pictures fall back to the full one. */
const orFullPicture = (object: With<'uri', string | null>, { stored }: Context) => stored || object.uri
const pictures = { smallUri: orFullPicture, mediumUri: orFullPicture, compressedUri: orFullPicture }

const isComplete = (object: DeepPartial<Types.UserAddress>) =>
  object.postalCode && object.prefecture && object.city && object.line1

type Item = DeepPartial<Types.Item>
const soldNumber = (item: Item | DeepPartial<Types.SkuUnit>) =>
  (item.purchasedNumber ?? 0) + (item.pendingPurchaseNumber ?? 0)
const remainingNumber = (item: Item) => (item.issuedNumber ?? 0) - soldNumber(item)
const isResaleTicket = (item: Item) => item.type === 'ticket' && item.resaleEnabled === true

function contentOf(item: Item) {
  if (item.type === 'avatar') return item.avatarResources?.avatarResource
  if (item.type === 'wallpaper') return item.wallpaperResources?.wallpaperResource
  return item.resource
}

type CartEntry = Omit<DeepPartial<Types.UserCartItem>, '__typename'>
function entryTotal(entry: CartEntry) {
  if (!entry.item) return 0
  const price = entry.item.price ?? 0
  if (!entry.skus?.length) return price * (entry.count ?? 0)
  return entry.skus.reduce((total, sku) => total + (sku?.count ?? 0) * (sku?.sku?.price ?? price), 0)
}
const cartTotal = (cart: { items?: readonly CartEntry[] | null }) =>
  (cart.items ?? []).reduce((total, entry) => total + entryTotal(entry), 0)

type Order = DeepPartial<Types.UserCartTransactionOrder>
const originalTotal = (order: Order) => (order.totalAmount ?? 0) - (order.checkoutFees?.totalFee ?? 0)

const totalBalance = ({ balance, balanceInPayout }: DeepPartial<Types.Transaction>) =>
  (balance ?? 0) + (balanceInPayout ?? 0)

const isPremiumOpen = (
  object: { isPremium?: boolean | null },
  artistId: string | null | undefined,
  { signedInUser }: Context,
) => !object.isPremium || (!!artistId && signedInUser?.id === artistId)

function periodStatus(startedAt?: Time, endedAt?: Time): Types.PreSaleStatus {
  if (isToCome(startedAt)) return 'beforeReceiption'
  return isPast(endedAt) ? 'expired' : 'accepting'
}

const orderTitles: Record<string, string> = {
  'membership:reward': 'membershipReward',
  'mission:reward': 'missionReward',
  'gacha:roll': 'gachaRoll',
  'admin:manual': 'adminManual',
  purchase: 'purchase',
  'purchase:bulk': 'purchaseBulk',
  serial: 'QRCodeReward',
  'login:bonus': 'loginBonus',
}

type Rules = {
  [Type in keyof ObjectTypes]?: { [F in keyof ObjectTypes[Type]]?: Rule<DeepPartial<ObjectTypes[Type]>> }
}

/** What the cache computes from the other fields of an object, each time that it is read. */
export const derivedFields: Rules = {
  Artist: {
    formattedAccountId: accountId,
    formattedPatronCount: amount('patronCount'),
  },
  ArtistCampaignRanking: { formattedCreatedAt: dateTime('createdAt') },
  ArtistCustomer: {
    formattedLastPurchasedAt: date('lastPurchasedAt'),
    formattedPurchaseCount: amount('purchaseCount'),
  },
  ArtistThreadChannel: {
    formattedCreatedAt: relative('createdAt'),
    isAccessible: (thread, context) => isPremiumOpen(thread, thread.artistId, context),
  },
  Avatar: pictures,
  Business: {
    formattedBirthday: date('birthday'),
    phone: (_, { stored }) => nationalPhone(stored as string | null | undefined),
  },
  Campaign: {
    formattedStartedAt: dateTime('startedAt'),
    formattedEndedAt: dateTime('endedAt'),
    openStatus: ({ open, startedAt }) => (open ? 'open' : isToCome(startedAt) ? 'willOpen' : 'ended'),
    entryStatus: ({ isEntry, startedAt }) =>
      isEntry ? 'isEntry' : isToCome(startedAt) ? 'canEntry' : 'canNotEntry',
  },
  Collection: {
    formattedCreatedAt: date('createdAt'),
    formattedStartedAt: dateTime('startedAt'),
    formattedEndedAt: dateTime('endedAt'),
  },
  Comment: { formattedCreatedAt: relative('createdAt') },
  DeliveryItem: {
    formattedAppliedAt: dateTime('appliedAt'),
    formattedShippedAt: dateTime('shippedAt'),
  },
  Event: {
    dateRange: (event) => inLanguage(dateRange(event)),
    aboutDateRange: (event) => aboutDateRange(event, now()),
    dateArray,
    formattedStartedAt: japaneseDate('startedAt'),
    formattedEventTime: ({ startedAt, endedAt }) =>
      startedAt || endedAt
        ? [startedAt, endedAt].map((time) => formatInJapan(time, 'HH:mm') ?? '').join('〜')
        : '',
  },
  Fee: { formattedFee: amount('fee'), collectionFee: () => null },
  Gacha: {
    formattedEndAt: dateTime('endAt'),
    isSoldOut: (gacha) => gacha.rollAlgorithm !== 'limitless' && !gacha.remainingLimitedItemCount,
    isLimited: (gacha) => gacha.rollAlgorithm === 'limited',
  },
  GachaItem: {
    weight: (_, { stored }) => (typeof stored === 'number' ? `${(stored * 100).toPrecision(3)}%` : stored),
  },
  GachaTicketOrder: {
    formattedCreatedAt: dateTime('createdAt'),
    title: (order) => orderTitles[order.orderType ?? ''],
  },
  Image: pictures,
  Item: {
    sku: (item) => item.skuSettings?.units?.[0],
    formattedPrice: amount('price'),
    formattedResaleOpenCount: amount('resaleOpenCount'),
    formattedResaleRaffleAppliedCount: amount('resaleRaffleAppliedCount'),
    remainingNumber,
    formattedRemainingNumber: (item) => (item.issuedNumber ? formatAmount(remainingNumber(item)) : '∞'),
    buyOverLimit: ({ purchaseLimitByUser: limit, purchasedByPointNumber: bought }) =>
      !!limit && !!bought && limit <= bought,
    isDrm: (item) =>
      [item.thumbnail?.front, contentOf(item)].some((file) => file?.drm?.encryptingStatus === 'encrypted'),
    isResaleEnable: (item) => {
      const period = item.metadata?.ticket?.resalePeriod
      return isResaleTicket(item) && !isToCome(period?.startedAt) && !isPast(period?.endedAt)
    },
    willResaleAvailable: (item) =>
      isResaleTicket(item) &&
      !isPast(item.metadata?.ticket?.resalePeriod?.startedAt) &&
      // An unlimited ticket never sells out.
      !!item.issuedNumber &&
      remainingNumber(item) <= 0,
    status: (item) => (!item.isPublished ? 'private' : item.salesStatus === 'active' ? 'sale' : 'pause'),
  },
  ItemMetadataDetailTicket: {
    isTicketDistributionEnabled: ({ distributionEnabled, distributionEndedAt }) =>
      distributionEnabled === false || !distributionEndedAt
        ? distributionEnabled
        : !isPast(distributionEndedAt),
  },
  ItemOrder: { formattedCreatedAt: dateTime('createdAt') },
  ItemResaleRaffleUser: {
    formattedCreatedAt: dateTime('createdAt'),
    formattedUpdatedAt: dateTime('updatedAt'),
    formattedTotalItemPrice: amount('totalItemPrice'),
  },
  ItemSerial: {
    formattedCreatedAt: date('createdAt'),
    formattedObtainedDate: date('obtainedDate'),
    formattedObtainedDateTime: dateTime('obtainedDate'),
  },
  Last30DaysSalesReport: {
    formattedSalesWithoutFee: amount('salesWithoutFee'),
  },
  LiveStream: {
    isAccessible: (stream, context) =>
      !!stream.artist?.patron || isPremiumOpen(stream, stream.artist?.id ?? stream.artistId, context),
    liveStreamDuration: ({ startedAt, endedAt }) =>
      startedAt && endedAt ? DateFormatter.durationDate(startedAt, endedAt) : null,
    formattedLikeCount: amount('likeCount'),
    formattedCommentCount: amount('commentCount'),
    formattedSubscriberCount: amount('subscriberCount'),
    formattedTipTotal: amount('tipTotal'),
  },
  LoginBonus: {
    todayBonus: ({ bonuses, loginBonusUser, todayTargetDate }) => {
      const taken = loginBonusUser?.obtainedBonuses?.some(
        (bonus) => bonus?.bonusKey === String(todayTargetDate),
      )
      return taken ? null : bonuses?.find((bonus) => bonus?.bonusKey === String(todayTargetDate))
    },
  },
  MembershipSubscriptionPlan: {
    formattedAmount: amount('amount'),
    planRelationship: (plan, { artist }) => planRelationship(plan, artist),
    month: (plan, { artist }) => {
      const patron = artist?.patron
      return (
        (patron?.subscription?.planId === plan.planId &&
          DateFormatter.diff(patron?.formattedCreatedAt, 'month')) ||
        0
      )
    },
  },
  Mission: {
    formattedExpiredAt: dateTime('expiredAt'),
    formattedCreatedAt: dateTime('createdAt'),
    label: (mission) => (mission.isAccomplished ? 'clear' : isExpired(mission) ? 'expired' : 'new'),
  },
  MultiItemSerial: { isExpired },
  NftToken: { formattedCreatedAt: date('createdAt') },
  Notification: { formattedDate: dateTime('date') },
  OrganizationNotification: {
    formattedCreatedAt: dateTime('createdAt'),
    formattedPublishedAt: dateTime('publishedAt'),
  },
  Patron: {
    formattedCreatedAt: date('createdAt'),
    formattedExpiredAt: date('expiredAt'),
    formattedUpdatedAt: date('updatedAt'),
    continueMonth: timeRule((time) => DateFormatter.diff(time, 'month'))('createdAt'),
  },
  PendingPurchaseItem: {
    formattedExpiredAt: dateTime('expiredAt'),
    totalPrice: cartTotal,
    formattedTotalPrice: (pending) => formatAmount(cartTotal(pending)),
  },
  // No rule says what an item of a slot has as its variant.
  PickupTimeItem: { sku: () => null },
  PickupUser: {
    formattedPickupStartEndTime: ({ pickupTime, eventCollection }) =>
      DateFormatter.formatStartEndTime(pickupTime, eventCollection?.validMinutes),
    formattedPickupTime: japaneseTime('pickupTime'),
    formattedCompletedAt: japaneseTime('completedAt'),
    pickupOrder,
    itemsString,
    ticketItemSerialsInput,
    actualTotalAmount,
    formattedActualTotalAmount: (user) => formatAmount(actualTotalAmount(user)),
    pickupRemainingTime: (user) => pickupRemainingTime(user, now()),
    isExpired: (user) => isPickupExpired(user, now()),
  },
  Post: {
    formattedCreatedAt: relative('createdAt'),
    formattedRelativePublishedAt: relative('publishedAt'),
    formattedPublishedAt: longDate('publishedAt'),
    planTitle,
  },
  PostReply: { formattedCreatedAt: relative('createdAt') },
  PrepaidPointBalance: { formattedPrepaidPointBarance: amount('balance') },
  PrepaidPointTransaction: {
    formattedCreatedAt: dateTime('createdAt'),
    formattedTransactionPrepaidPoint: amount('transactionPrepaidPoint'),
  },
  PreSale: {
    formattedStartedAt: dateTime('startedAt'),
    formattedEndedAt: dateTime('endedAt'),
    preSaleStatus: ({ type, isSoldOut, lottery, firstComeFirstServed: sale }) => {
      if (type === 'lottery') return periodStatus(lottery?.applicationStartedAt, lottery?.applicationEndedAt)
      return isSoldOut ? 'soldOut' : periodStatus(sale?.purchasableStartedAt, sale?.purchasableEndedAt)
    },
  },
  PreSaleFirstComeFirstServed: {
    formattedPurchasableStartedAt: dateTime('purchasableStartedAt'),
    formattedPurchasableEndedAt: dateTime('purchasableEndedAt'),
  },
  PreSaleLottery: {
    formattedApplicationStartedAt: dateTime('applicationStartedAt'),
    formattedApplicationEndedAt: dateTime('applicationEndedAt'),
    formattedPurchasableStartedAt: dateTime('purchasableStartedAt'),
    formattedPurchasableEndedAt: dateTime('purchasableEndedAt'),
    formattedResultNoticedAt: dateTime('resultNoticedAt'),
  },
  PreSaleLotteryApplicant: {
    formattedAppliedAt: seconds('appliedAt'),
    resultNoticedAt: (applicant, { stored }) => stored || applicant.preSale?.lottery?.resultNoticedAt,
  },
  PurchasableGachaTicket: {
    formattedPrice: amount('price'),
    formattedPrepaidPoint: amount('prepaidPoints'),
  },
  ReceptionPeriod: {
    formattedStartedAt: dateTime('startedAt'),
    formattedEndedAt: dateTime('endedAt'),
  },
  ResaleItem: {
    formattedListedAt: dateTime('listedAt'),
    formattedPaymentExpiredAt: dateTime('paymentExpiredAt'),
    formattedTotalItemPrice: amount('totalItemPrice'),
  },
  Resource: pictures,
  SalesReport: {
    formattedBalance: (report) => formatAmount((report as { balance?: number }).balance),
    formattedTotalSales: amount('totalSales'),
  },
  SkuUnit: {
    formattedPrice: amount('price'),
    remainingNumber: (unit) => (unit.stock ? unit.stock - soldNumber(unit) : null),
  },
  TicketDistributionLink: {
    formattedExpiredAt: seconds('expiredAt'),
    isExpired,
  },
  TicketStatus: {
    formattedUsedAt: japaneseTime('usedAt'),
    formattedExpiredAt: dateTime('expiredAt'),
    canUseTicket: ({ isUsed, expiredAt }) => !isUsed && (!expiredAt || isToCome(expiredAt)),
    isExpired,
  },
  TicketStatusThroughTicket: { formattedUsedAt: japaneseTime('usedAt') },
  totalSalesReportDetail: { formattedTotalSales: amount('totalSales') },
  TradeNegotiation: {
    formattedCreatedAt: relative('createdAt'),
    formattedExpiredAt: dateTime('expiredAt'),
  },
  Transaction: {
    formattedCreatedAt: date('createdAt'),
    formattedBalance: amount('balance'),
    formattedBalanceInPayout: amount('balanceInPayout'),
    formattedAmount: amount('amount'),
    formattedTotalBalance: (transaction) => formatAmount(totalBalance(transaction)),
    formattedTotalBalanceNumber: totalBalance,
  },
  User: {
    formattedAccountId: accountId,
    formattedBirthday: (user) => formatBirthday(user.birthday),
    formattedPhoneNumber: (user) => formatPhoneNumber(user.phoneNumber),
    hasManagementTask: (user) => !!user.hasWaitingPaymentItems || !!user.hasUnappliedDeliveryItems,
  },
  UserAddress: {
    fullAddress: (object) =>
      isComplete(object)
        ? `${PostalCodeFormatter.format(object.postalCode as string)}\n${formatAddress(object)}`
        : null,
    shortAddress: (object) => (isComplete(object) ? formatAddress(object) : null),
  },
  UserCampaignRanking: { formattedCreatedAt: dateTime('createdAt') },
  UserCart: {
    totalPrice: cartTotal,
    formattedTotalPrice: (cart) => formatAmount(cartTotal(cart)),
  },
  UserCartItem: {
    totalPrice: entryTotal,
    formattedTotalPrice: (entry) => formatAmount(entryTotal(entry)),
  },
  UserCartTransactionOrder: {
    formattedCreatedAt: date('createdAt'),
    formattedTotalAmount: amount('totalAmount'),
    formattedStoreFee: amount('storeFee'),
    formattedTotalAmountWithoutFee: amount('totalAmountWithoutFee'),
    formattedSaleProfit: (order) =>
      formatAmount(
        (order.totalAmountWithoutFee ?? 0) + (order.checkoutFees?.shipping?.fee ?? 0) - (order.storeFee ?? 0),
      ),
    originalTotalAmount: originalTotal,
    formattedOriginalTotalAmount: (order) => formatAmount(originalTotal(order)),
  },
  UserCollection: {
    totalOwnedItemCount: (collection) =>
      (collection.ownedItems ?? []).filter((item) => item?.ownedCount).length,
  },
  UserGachaTicket: { formattedAvailable: amount('available') },
  UserItemSerial: {
    formattedObtainedDate: date('obtainedDate'),
    formattedObtainedDateTime: dateTime('obtainedDate'),
  },
  UserStepMission: {
    label: (mission) => (mission.isAccomplished ? 'clear' : 'new'),
  },
}

/** Turns a rule into the cache's own form. An undefined value would make every query that asks for it incomplete. */
export const derivedFieldPolicy = (rule: Rule<never>): FieldPolicy => ({
  read(stored, options) {
    const { toReference, variables } = options
    const context: Context = {
      stored,
      get signedInUser() {
        const root = storedView(toReference('ROOT_QUERY'), options) as DeepPartial<Types.Query>
        return root.user ?? null
      },
      get artist() {
        const reference = toReference({ __typename: 'Artist', id: variables?.id ?? '' })
        return storedView(reference ?? null, options) as DeepPartial<Types.Artist> | null
      },
    }
    return original(rule(ownerView(options) as never, context)) ?? null
  },
})
