import { demoUids, otherArtistUids } from '../../../local-services/accounts.ts'
import type { RouteKey } from '../../shell/navigation/routeTable'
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

/** Where each route is in the demo world, and who may open it. */
export const visits: Record<RouteKey, Visit> = {
  Top: visitor('/top'),
  Login: visitor('/login'),
  SignUp: visitor('/signUp'),
  MailAuth: fan('/mailAuth'),
  PasswordReset: visitor(passwordResetLink),
  PasswordResetSend: visitor('/resetPasswordSend'),
  Register: nowhere('/register'),
  QRcodeGetItem: fan('/items/code-card/serials/fresh'),
  QRcodeGetItemMulti: fan('/itemMulti/fresh'),
  QRcodeGetGachaTicket: fan('/gachaTickets/organization:demoOrganization0001/serials/fresh'),
  Tutorial: visitor('/tutorial'),
  Zoravit: visitor(shortLink, { leadsTo: 'Login' }),

  GlobalHome: fan('/home'),
  GlobalArtist: fan('/artist'),
  ArtistSearch: fan('/artistSearch'),
  GlobalEvents: fan('/campaign-events'),
  TavrineEvents: fan('/events'),
  TavrineEventDetail: fan('/events/festival'),
  TavrineEventCollectionDetail: fan('/events/festival/collections/festival-goods'),
  MyOwnedTicketsEventSelection: fan('/pickup'),
  MyOwnedTickets: fan('/pickup/pickup-tour'),
  MyOwnedTicketsHistory: fan('/pickup/pickup-tour/history'),
  MyOwnedTicketDetail: fan('/pickup/pickup-tour/collections/tour-goods/pickupUser/order-running-tour-goods'),
  Market: nowhere('/market'),
  Gachas: nowhere('/globalGachas'),
  GlobalCollections: fan('/myCollections'),

  MyProfile: fan('/myProfile'),
  MyTickets: fan('/myTickets'),
  EditCustomProfile: nowhere('/myProfile/editCustomProfile'),
  CustomProfileEditWallPaper: fan('/myProfile/customProfileEditWallPaper'),
  CustomProfileEditAvatar: fan('/myProfile/CustomProfileEditAvatar'),
  MyProfileEdit: fan('/myProfile/edit'),
  MyOwnedItems: fan('/myOwnedItems'),
  MySellListingItems: nowhere('/mySellListingItems'),
  MyTradeRequestingItems: nowhere('/myTradeRequestingItems'),
  MyRanking: fan('/myRanking'),
  UserProfile: fan(otherFan),
  UserItemDetail: fan(`${otherFan}/ownedItems/shown-free`),
  UserCollectionDetail: fan(`${otherFan}/collections/hinata-collection-1`),

  Notifications: fan('/notifications'),
  NotificationDetail: fan('/notifications/notification-3'),
  OfficialInformation: fan('/officialInformation'),
  OfficialInformationDetail: fan('/officialInformation/hinata-notice-2'),

  Setting: fan('/setting'),
  MailRegister: as('x-umi')('/mailRegister'),
  EmailNotificationSettings: fan('/settings/notifications/email'),
  PushNotificationSettings: fan('/settings/notifications/push'),
  AutoFollowSettings: fan('/settings/autoFollowSettings'),
  PaymentMethodSetting: fan('/setting/paymentMethod'),
  PaymentDetail: fan('/setting/PaymentDetail'),
  DeliveryInfoSetting: fan('/setting/deliveryInfo'),
  PersonalInfoSettings: fan('/setting/personalInfo'),
  StoreUserInfo: fan('/setting/userInfo'),
  StoreDeliveryInfo: fan('/setting/storeDeliveryInfo'),
  BankCreate: fan('/setting/bank'),
  AccountSetting: fan('/setting/account'),
  PrivacySettings: fan('/setting/privacySettings'),
  LanguageSetting: fan('/setting/languageSetting'),
  PrivateSetting: nowhere('/setting/private'),
  EmailSetting: fan('/setting/email'),
  PasswordSetting: fan('/setting/password'),
  Integrations: fan('/setting/integrations'),
  Deactivation: fan('/setting/deactivation'),
  DeactivationConfirm: fan('/setting/deactivationConfirm'),
  DeactivationCompletion: visitor('/setting/deactivationCompletion'),

  Management: fan('/manage'),
  DeliveryManagement: fan('/manage/deliveries'),
  MembershipManagement: card('/manage/membership'),
  ItemOrders: fan('/manage/itemOrders'),
  ResaleManagement: fan('/manage/resales'),
  SMSVerification: fan('/manage/sms-verification'),
  LotteryApplications: fan('/manage/lotteryApplications'),

  Wallet: fan('/wallet'),
  PointOrders: fan('/wallet/prepaidPoint/orders'),
  PrepaidPointCharge: fan('/wallet/prepaidPoint/charge'),
  GachaTicketPurchase: fan('/wallet/gachaTicket/purchase'),
  TicketOrders: fan('/wallet/gachaTicketOrders'),

  SignUpArtist: visitor('/artist/signUp'),
  ProfileInputArtist: fan('/artist/profileInput'),
  MailAuthArtist: visitor('/artist/mailAuth', {
    stored: { inputSignUpArtist: { email: 'luna@example.com', password: 'password1' } },
  }),

  ArtistTop: fan(`${hinata}/home`),
  ArtistMembership: fan(`${hinata}/membership`),
  ArtistMembershipPurchaseProceed: collector(`${hinata}/membership/hinata-standard`),
  ArtistMembershipPurchaseConfirmation: collector(`${hinata}/membership/hinata-standard/confirmation`, {
    stored: { artistMembershipPurchaseInput: { planId: 'hinata-standard-year', paymentMethod: 'konbini' } },
  }),
  ArtistMembershipCompletion: card(`${hinata}/membership/hinata-standard/complete`),
  ArtistMembershipPaymentEdit: card(`${hinata}/membership/hinata-standard/edit`),
  ArtistMembershipKonbiniCompletion: konbini(`${mizuki}/membership/mizuki-standard/complete/pending-renewal`),
  ArtistStore: fan(`${hinata}/store`),
  ArtistStoreItemDetail: fan(`${mizuki}/store/items/store-fees`),
  StoreItemPurchaseProceed: fan('/carts/cart-pickup/proceed'),
  StoreItemPurchaseConfirmation: fan('/carts/cart-points/confirm', {
    stored: { storeProceed: { purchaseType: 'prepaid_point' } },
  }),
  StorePurchaseOrders: fan('/purchaseOrders'),
  StorePurchaseOrderDetail: fan('/purchaseOrders/order-pickup'),
  PaymentStatuses: fan('/paymentStatus'),
  PaymentStatusDetail: fan('/paymentStatus/pending-hinata'),
  StoreItemPurchaseComplete: fan('/carts/order-pickup/completed'),
  StoreItemCompleteFree: fan(`${hinata}/store/items/${item}/complete`),
  StoreRequestProvidableItemSearch: fan(`${hinata}/store/search?keyword=星`),
  StoreCollectionsSelect: fan(`${hinata}/store/collections`),
  StoreCollectionDetail: fan(`${hinata}/store/collections/hinata-collection-1`),
  ArtistGachaDetailLatest: fan(`${hinata}/gachas/latest`, { leadsTo: 'ArtistGachaDetail' }),
  ArtistGachas: fan(`${hinata}/gachas`),
  ArtistGachaDetail: fan(`${hinata}/gachas/hinata-gacha-1`),
  ArtistGallery: fan(`${hinata}/gallery`),
  ArtistGalleryTabs: fan(`${hinata}/gallery/hinata-category-2`),
  ArtistPosts: fan(`${hinata}/posts`),
  ArtistPostVideos: fan(`${hinata}/postVideos`),
  ArtistEvents: fan(`${hinata}/events`),
  ArtistMissions: fan(`${hinata}/missions`),
  ArtistMissionDetail: fan(`${hinata}/missions/hinata-mission-1`),
  ArtistMissionAccomplished: fan(`${kanzaki}/missions/quest-cleared/completed`),
  ArtistCollections: fan(`${hinata}/collections`),
  ArtistMarket: nowhere(`${hinata}/market`),
  ArtistCampaignDetail: fan(`${hinata}/campaigns/campaign-1`),
  ArtistRanking: fan(`${hinata}/ranking`),
  ArtistOfficialInformation: fan(`${hinata}/officialInformation`),
  RecentViewedItems: fan(`${hinata}/items/recently`),
  NewStoreItems: fan(`${hinata}/items/new`),
  RecommendCollections: fan(`${hinata}/items/recommended`),

  MissionDetail: fan('/missions/mission-area-quiz'),
  MissionAccomplished: fan('/missions/quest-cleared/completed'),
  ItemMissions: fan(`${kanzaki}/itemMissions/quest-sun`),
  StoreCartList: fan('/carts'),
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

  ArtistThreads: fan(`${hinata}/threads`),
  ArtistThreadCreate: fan(`${hinata}/threads/create`),
  ArtistThreadEdit: fan(`${hinata}/threads/hinata-thread-1/edit`),
  ArtistThreadDetail: fan('/threads/hinata-thread-1'),
  ThreadCommentCreate: nowhere('/threads/hinata-thread-1/create'),
  ReplyDetail: fan('/threads/hinata-thread-1/comments/hinata-thread-1-comment-2'),
  ItemComment: fan(`/${item}/comments`),
  CommentDetail: nowhere('/comments/hinata-thread-1-comment-2'),

  ArtistTrade: fan(`${hinata}/trade`),
  MyTrade: fan('/myTrade'),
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

  ConsoleDashboard: artist('/console/dashboard'),
  ConsoleItems: artist('/console/items'),
  ConsoleItemDetail: artist('/console/items/console-door'),
  ConsoleItemInformation: artist(`/console/items/${item}/information`),
  ConsoleItemInformationLimitUser: artist('/console/items/console-named-buyers/purchaseUsers'),
  ConsoleItemCreate: artist('/console/items/create/ticket'),
  ConsoleItemEdit: artist('/console/items/console-door/edit'),
  ConsoleItemOrders: artist('/console/items/itemOrders'),
  ConsoleCollections: artist('/console/collections'),
  ConsoleTavrineEvents: artist('/console/events'),
  ConsoleTavrineEventCreate: artist('/console/events/create'),
  ConsoleTavrineEventEdit: artist('/console/events/hinata-event-2/edit'),
  ConsoleTavrineEventDetail: artist('/console/events/hinata-event-2'),
  ConsoleQuantityManagements: artist(`${booth}/quantityManagement`),
  ConsoleTicketReceives: artist(`/console${booth}/ticketReceives`),
  ConsoleTicketReceiveDetail: artist(`/console${booth}/ticketReceives/order-buyer06-hinata-collection-3`),
  ConsoleEventCollectionReceiveTimeEdit: artist(`/console${booth}/receiveTime/edit`),
  ConsoleCollectionCreate: artist('/console/collections/create'),
  ConsoleCollectionEdit: artist('/console/collections/hinata-collection-1/edit'),
  ConsoleCollectionDetail: artist('/console/collections/hinata-collection-1'),
  ConsoleMembership: artist('/console/membership'),
  ConsoleMembershipDetail: artist(`/console/membershipPlan/${plans}`),
  ConsoleCampaigns: artist('/console/campaigns'),
  ConsoleCampaignDetail: artist('/console/campaigns/campaign-13'),
  ConsoleOfficialInformations: artist('/console/officialInformations'),
  ConsoleOfficialInformationCreate: artist('/console/officialInformations/create'),
  ConsoleOfficialInformationEdit: artist('/console/officialInformations/hinata-notice-2/edit'),
  ConsolePostDetail: artist('/console/posts/hinata-post-1'),
  ConsolePostCreate: artist('/console/posts/create/image'),
  ConsolePost: artist('/console/posts'),
  ConsolePostCategories: artist('/console/postCategories'),
  ConsoleUnpublishedPosts: artist('/console/posts/unpublished'),
  ConsolePostEdit: artist('/console/posts/edit/post-scheduled-image'),
  ConsoleAccountSetting: artist('/console/setting/account'),
  ConsoleMyProfileEdit: artist('/console/myProfile/edit'),
  ConsoleRevenue: artist('/console/revenue'),
  ConsoleBankEdit: artist('/console/setting/bank'),
  ConsoleBusinessEdit: artist('/console/setting/business'),
  ConsoleMissions: artist('/console/missions', {
    verbatim: ['quiz', 'item_collect', 'twitter_follow', 'twitter_retweet'],
  }),
  ConsoleMissionCreate: artist('/console/missions/create/quiz'),
  ConsoleMissionEdit: artist('/console/missions/mission-coming/edit'),
  ConsoleCryptocurrencyWallet: artist('/console/setting/cryptcurrencyWallet'),
  ConsoleLiveSetting: artist('/console/live/setting'),
  ConsoleLiveDetail: as('neon_parade')('/console/live/neon_parade-live'),
  ConsoleLiveFinish: artist('/console/live/hinata-live/finish'),
  ConsoleMembershipExplain: artist('/console/membershipExplain'),
  ConsoleMembershipCreate: artist('/console/membershipCreate'),
  ConsoleMembershipEdit: artist(`/console/membershipEdit/${plans}`),
  ConsoleOrders: artist('/console/orders'),
  ConsoleUsers: artist('/console/users'),
  ConsoleUserDetail: artist(customer),
  ConsoleUserOwnedItems: artist(`${customer}/ownedItems`),
  ConsoleUserOwnedItemDetail: artist(`${customer}/ownedItems/customer-seats`),
  ConsoleUserOrders: artist(`/console/users/${demoUids.fan}/orders`),
  ConsoleOrderDetail: artist(`/console/orders/order-1/users/${demoUids.fan}`),
  ConsoleData: artist('/console/data'),
  ConsoleDeliveryManagement: artist('/console/deliveries'),
  ConsoleCampaignBannerSetting: artist('/console/banner/setting'),
  ConsolePreSaleCreate: artist('/console/events/hinata-event-1/preSale/create/lottery'),
  ConsolePreSaleDetail: artist('/console/preSale/console-sale-open'),
  ConsolePreSaleEdit: artist('/console/events/hinata-event-1/preSale/console-sale-open/edit'),
  ConsoleLotteryManagementDetail: artist(`${applicants}/users/applicant1`),
  ConsoleLotteryCsvUpload: artist(`${applicants}/csv`),
  ConsoleLotteryManagements: artist(applicants),
}
