import { demoUids, otherArtistUids } from '../../../local-services/accounts.ts'
import { organizationRoutes, type RouteKey, type RoutePaths } from '../../shell/navigation/routeTable'
import type { AccountName } from '../signedIn'
import { drawnGacha, passwordResetLink, shortLink } from './arranged'

export interface Visit {
  /** Null is a visitor, and "x-umi" has signed in with X and has no address yet. */
  account: AccountName | 'x-umi' | null
  address: string | (() => Promise<string>)
  /** What an earlier step has left on the device. */
  stored?: Record<string, unknown>
  /** For a route that passes its visitor on. */
  leadsTo?: RouteKey
  /** Values of the service that the page shows as they are, though texts have the same keys. */
  verbatim?: string[]
  /** The key has a path, and no page. */
  isNotFound?: boolean
}

const as =
  (account: Visit['account']) =>
  (address: Visit['address'], more?: Partial<Visit>): Visit => ({ account, address, ...more })

const [visitor, fan, artist] = [as(null), as('fan'), as('artist')]
const [collector, card, konbini] = [as('collector'), as('card'), as('konbini')]
const nowhere = (address: string) => fan(address, { isNotFound: true })

const hinata = `/artists/${demoUids.artist}`
const mizuki = `/artists/${otherArtistUids.mizuki}`
const kanzaki = `/artists/${otherArtistUids.ryo_kanzaki}`
const otherFan = '/userProfile/member1x00000000000000000000'
const item = 'hinata-collection-1-item-1'
const booth = '/events/hinata-event-2/collections/hinata-collection-3'
const customer = `/console/user/${demoUids.fan}`
const plans = 'hinata-standard-month:hinata-standard-year'
const applicants = '/console/preSales/console-lottery-open/lotteryManagements'
const listing = '/resale/create/resale-pair'
const listed = '?serialIds=resale-pair-serial-1'
const entry = '/resale/application/resale-pair'
const win = '/resale/resale-won/raffle/entry-win'

const application = (preSaleId: string, itemId: string, isFirstComeFirstServed = false) => ({
  stored: {
    preSaleLotteryApplicationInput: {
      preSaleId,
      paymentMethod: 'credit_card',
      choices: [{ itemId }],
      purchaseCountChoices: [{ count: 1 }],
      isFirstComeFirstServed,
    },
  },
})

type WithoutArtist<Path> = Path extends `/artists/:artistId${infer Rest}` ? Rest : Path
type Parametric = {
  [Key in RouteKey]: WithoutArtist<RoutePaths[Key]> extends `${string}:${string}` ? Key : never
}[RouteKey]

/** Paths with parameters other than the artist's, and what else the usual visit doesn't serve. */
const arranged: Record<Parametric, Visit> & Partial<Record<RouteKey, Visit>> = {
  SignUp: visitor('/signUp'),
  PasswordReset: visitor(passwordResetLink),
  QRcodeGetItem: fan('/items/code-card/serials/fresh'),
  QRcodeGetItemMulti: fan('/itemMulti/fresh'),
  QRcodeGetGachaTicket: fan('/gachaTickets/organization:demoOrganization0001/serials/fresh'),
  Tutorial: visitor('/tutorial'),
  Zoravit: visitor(shortLink, { leadsTo: 'Login' }),

  GlobalEvents: fan('/campaign-events'),
  TavrineEventDetail: fan('/events/festival'),
  TavrineEventCollectionDetail: fan('/events/festival/collections/festival-goods'),
  MyOwnedTickets: fan('/pickup/pickup-tour'),
  MyOwnedTicketsHistory: fan('/pickup/pickup-tour/history'),
  MyOwnedTicketDetail: fan('/pickup/pickup-tour/collections/tour-goods/pickupUser/order-running-tour-goods'),

  UserProfile: fan(otherFan),
  UserItemDetail: fan(`${otherFan}/ownedItems/shown-free`),
  UserCollectionDetail: fan(`${otherFan}/collections/hinata-collection-1`),

  NotificationDetail: fan('/notifications/notification-3'),
  OfficialInformationDetail: fan('/officialInformation/hinata-notice-2'),

  MailRegister: as('x-umi')('/mailRegister'),

  MembershipManagement: card('/manage/membership'),
  ResaleManagement: fan('/manage/resales'),

  SignUpArtist: visitor('/artist/signUp'),
  MailAuthArtist: visitor('/artist/mailAuth', {
    stored: { inputSignUpArtist: { email: 'luna@example.com', password: 'password1' } },
  }),

  ArtistMembershipPurchaseProceed: collector(`${hinata}/membership/hinata-standard`),
  ArtistMembershipPurchaseConfirmation: collector(`${hinata}/membership/hinata-standard/confirmation`, {
    stored: { artistMembershipPurchaseInput: { planId: 'hinata-standard-year', paymentMethod: 'konbini' } },
  }),
  ArtistMembershipCompletion: card(`${hinata}/membership/hinata-standard/complete`),
  ArtistMembershipPaymentEdit: card(`${hinata}/membership/hinata-standard/edit`),
  ArtistMembershipKonbiniCompletion: konbini(`${mizuki}/membership/mizuki-standard/complete/pending-renewal`),
  ArtistStoreItemDetail: fan(`${mizuki}/store/items/store-fees`),
  StoreItemPurchaseProceed: fan('/carts/cart-pickup/proceed'),
  StoreItemPurchaseConfirmation: fan('/carts/cart-points/confirm', {
    stored: { storeProceed: { purchaseType: 'prepaid_point' } },
  }),
  StorePurchaseOrderDetail: fan('/purchaseOrders/order-pickup'),
  PaymentStatusDetail: fan('/paymentStatus/pending-hinata'),
  StoreItemPurchaseComplete: fan('/carts/order-pickup/completed'),
  StoreItemCompleteFree: fan(`${hinata}/store/items/${item}/complete`),
  StoreRequestProvidableItemSearch: fan(`${hinata}/store/search?keyword=星`),
  StoreCollectionDetail: fan(`${hinata}/store/collections/hinata-collection-1`),
  ArtistGachaDetailLatest: fan(`${hinata}/gachas/latest`, { leadsTo: 'ArtistGachaDetail' }),
  ArtistGachaDetail: fan(`${hinata}/gachas/hinata-gacha-1`),
  ArtistGalleryTabs: fan(`${hinata}/gallery/hinata-category-2`),
  ArtistMissionDetail: fan(`${hinata}/missions/hinata-mission-1`),
  ArtistMissionAccomplished: fan(`${kanzaki}/missions/quest-cleared/completed`),
  ArtistCampaignDetail: fan(`${hinata}/campaigns/campaign-1`),

  MissionDetail: fan('/missions/mission-area-quiz'),
  MissionAccomplished: fan('/missions/quest-cleared/completed'),
  ItemMissions: fan(`${kanzaki}/itemMissions/quest-sun`),
  StoreCartDetail: fan('/carts/cart-points'),
  CampaignDetail: fan('/campaigns/campaign-3'),
  ItemDetail: nowhere(`/items/${item}`),
  PostDetail: fan('/posts/hinata-post-1'),
  PostVideoDetailModal: fan('/posts/feed-1/video'),
  UserItemInformation: fan(`${otherFan}/ownedItem/shown-free/information`),
  OwnedItemInformation: fan(`/ownedItems/${item}/information`),
  OwnedItemNftItems: fan('/ownedItems/nft-card/nftItems'),
  OwnedItemNftItemDetail: fan('/ownedItems/nft-card/nftItems/nft-card-serial-6'),
  CollectionDetail: fan('/collections/hinata-collection-1'),
  CollectionItemDetail: fan('/collections/hinata-collection-4/items/hinata-collection-4-item-1'),
  SingleGachaResult: fan(() => drawnGacha(1)),
  TenGachaResult: fan(() => drawnGacha(10)),
  GachaItemList: fan(`${hinata}/gachas/hinata-gacha-1/items`),
  OwnedItemDetail: fan(`/ownedItems/${item}`),
  UserOwnedItems: fan(`${otherFan}/ownedItems`),
  TicketShareSelect: fan('/ownedItems/ticket-pair/serials/ticket-pair-serial-1/ticketShareSelect'),
  TicketShareCopy: fan(
    '/ownedItems/hinata-collection-1-item-7/serials/hinata-collection-1-item-7-serial-100/ticketShareCopy',
  ),
  TicketShareConfirm: fan('/ticketDistribution/demo-ticket'),

  ArtistThreadEdit: fan(`${hinata}/threads/hinata-thread-1/edit`),
  ArtistThreadDetail: fan('/threads/hinata-thread-1'),
  ThreadCommentCreate: nowhere('/threads/hinata-thread-1/create'),
  ReplyDetail: fan('/threads/hinata-thread-1/comments/hinata-thread-1-comment-2'),
  ItemComment: fan(`/${item}/comments`),
  CommentDetail: nowhere('/comments/hinata-thread-1-comment-2'),

  MyTradeDetail: collector('/myTrade/trade-in_progress'),
  UserTradeDetail: fan('/trade/trade-in_progress'),
  TradeRequestUserSelect: nowhere(`/items/${item}/requestTrade/selectCandidate`),
  TradeRequestProvidableItemSelect: nowhere(`/items/${item}/requestTrade/selectProvidableItem`),
  TradeRequestConfirm: nowhere(`/items/${item}/requestTrade/confirm`),
  SerialNumberSelect: collector(`/users/${demoUids.trader}/items/trade-square/requestTrade`),

  LiveDetail: fan('/live/neon_parade-live'),

  ResaleCreate: fan(listing),
  ResaleCreatePrecaution: fan(`${listing}/precaution${listed}`),
  ResaleCreateConfirmation: fan(`${listing}/confirmation${listed}`),
  ResaleCreateCompletion: fan(`${listing}/completion`),
  ResaleDetail: fan('/resale/listing-open'),
  ResaleApplicationDetail: fan(entry),
  ResaleApplicationCreatePrecaution: fan(`${entry}/precaution`),
  ResaleApplicationCreate: fan(`${entry}/create`),
  ResaleApplicationCreateConfirmation: fan(`${entry}/confirmation`, {
    stored: { resaleApplicationInput: { itemId: 'resale-pair', itemCount: '1' } },
  }),
  ResaleApplicationCreateCompletion: fan('/resale/application/resale-applied/completion/entry-applied'),

  LotteryApplicationDetail: fan('/lotteryApplications/lottery-waiting'),
  LotteryApplicationDetailPaymentConfirmation: fan(
    '/lotteryApplications/lottery-declined/payment/confirmation',
  ),
  LotteryApplicationDetailCancelCompletion: fan('/lotteryApplications/lottery-canceled/cancelCompletion'),
  LotteryDetail: fan('/preSales/lottery-open/lottery'),
  LotteryConfirmation: fan(
    '/preSales/lottery-open/lottery/confirmation',
    application('lottery-open', 'lottery-standing'),
  ),
  LotteryCompletion: fan('/preSales/lottery-waiting/lottery/completion'),
  FirstComeFirstServedDetail: fan('/preSales/presale-open/firstComeFirstServed'),
  FirstComeFirstServedConfirmation: fan(
    '/preSales/presale-open/firstComeFirstServed/confirmation',
    application('presale-open', 'presale-standing', true),
  ),
  FirstComeFirstServedComplete: fan('/preSales/presale-open/order-1/completed'),
  LotteryUserInfo: fan('/preSales/lottery-personal/setting/lotteryUserInfo'),
  LotteryDeliveryInfo: fan('/preSales/lottery-personal/setting/lotteryDeliveryInfo'),
  ResaleRaffleDetail: fan(win),
  ResaleRaffleDetailCancelCompletion: fan('/resale/resale-applied/raffle/entry-canceled/cancel/completion'),
  ResaleRaffleRepaymentConfirmation: fan(`${win}/payment/confirmation`),
  ResaleRaffleRepaymentCompletion: fan('/resale/resale-won/raffle/entry-purchased/payment/completion'),

  ConsoleItemDetail: artist('/console/items/console-door'),
  ConsoleItemInformation: artist(`/console/items/${item}/information`),
  ConsoleItemInformationLimitUser: artist('/console/items/console-named-buyers/purchaseUsers'),
  ConsoleItemCreate: artist('/console/items/create/ticket'),
  ConsoleItemEdit: artist('/console/items/console-door/edit'),
  ConsoleTavrineEventEdit: artist('/console/events/hinata-event-2/edit'),
  ConsoleTavrineEventDetail: artist('/console/events/hinata-event-2'),
  ConsoleQuantityManagements: artist(`${booth}/quantityManagement`),
  ConsoleTicketReceives: artist(`/console${booth}/ticketReceives`),
  ConsoleTicketReceiveDetail: artist(`/console${booth}/ticketReceives/order-buyer06-hinata-collection-3`),
  ConsoleEventCollectionReceiveTimeEdit: artist(`/console${booth}/receiveTime/edit`),
  ConsoleCollectionEdit: artist('/console/collections/hinata-collection-1/edit'),
  ConsoleCollectionDetail: artist('/console/collections/hinata-collection-1'),
  ConsoleMembershipDetail: artist(`/console/membershipPlan/${plans}`),
  ConsoleCampaignDetail: artist('/console/campaigns/campaign-13'),
  ConsoleOfficialInformationEdit: artist('/console/officialInformations/hinata-notice-2/edit'),
  ConsolePostDetail: artist('/console/posts/hinata-post-1'),
  ConsolePostCreate: artist('/console/posts/create/image'),
  ConsolePostEdit: artist('/console/posts/edit/post-scheduled-image'),
  ConsoleMissions: artist('/console/missions', {
    verbatim: ['quiz', 'item_collect', 'twitter_follow', 'twitter_retweet'],
  }),
  ConsoleMissionCreate: artist('/console/missions/create/quiz'),
  ConsoleMissionEdit: artist('/console/missions/mission-coming/edit'),
  ConsoleLiveDetail: as('neon_parade')('/console/live/neon_parade-live'),
  ConsoleLiveFinish: artist('/console/live/hinata-live/finish'),
  ConsoleMembershipEdit: artist(`/console/membershipEdit/${plans}`),
  ConsoleUserDetail: artist(customer),
  ConsoleUserOwnedItems: artist(`${customer}/ownedItems`),
  ConsoleUserOwnedItemDetail: artist(`${customer}/ownedItems/customer-seats`),
  ConsoleUserOrders: artist(`/console/users/${demoUids.fan}/orders`),
  ConsoleOrderDetail: artist(`/console/orders/order-1/users/${demoUids.fan}`),
  ConsolePreSaleCreate: artist('/console/events/hinata-event-1/preSale/create/lottery'),
  ConsolePreSaleDetail: artist('/console/preSale/console-sale-open'),
  ConsolePreSaleEdit: artist('/console/events/hinata-event-1/preSale/console-sale-open/edit'),
  ConsoleLotteryManagementDetail: artist(`${applicants}/users/applicant1`),
  ConsoleLotteryCsvUpload: artist(`${applicants}/csv`),
  ConsoleLotteryManagements: artist(applicants),
}

function usualVisit(key: RouteKey) {
  const { guard, path: pattern } = organizationRoutes[key]
  const path = pattern.replace(':artistId', demoUids.artist)
  if (guard === 'none') return nowhere(path)
  if (guard === 'guestOnly') return visitor(path)
  return key.startsWith('Console') ? artist(path) : fan(path)
}

/** Where each route is in the demo world, and who opens it. */
export const visits = Object.fromEntries(
  (Object.keys(organizationRoutes) as RouteKey[]).map((key) => [key, arranged[key] ?? usualVisit(key)]),
) as Record<RouteKey, Visit>
