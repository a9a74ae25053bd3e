/**
 * Who may open a screen. "signed" asks for an account of one's own, "anyUser" is content with a guest's, "guestOnly"
 * leads on whoever is signed in. A key with "none" has a path and no screen.
 */
export type Guard = 'open' | 'signed' | 'anyUser' | 'guestOnly' | 'none'

type Rules = {
  /** The key of the screen whose page is shown, when it isn't the own one. */
  page?: string
  /** The modules without which the screen doesn't exist. */
  needs?: readonly ('liveStream' | 'mission' | 'campaign')[]
}

export type RouteEntry = Rules & { path: string; name: string; guard: Guard }

type Screen = readonly [
  path: string,
  title: string,
  guard: Guard,
  more?: Rules & { standalone?: Partial<RouteEntry> },
]

// One line a screen; "standalone" says what differs for a tenant of one artist. The order has no meaning: of all
// paths that match, the narrowest counts. Keys that begin with "Console" exist for the organization's artists alone.
// Titles go to the document's head and stay Japanese in both languages.
// biome-ignore format: one line a screen
const screens = {
  // Entry, sign-in and links
  Top: ['/top', 'トップ', 'guestOnly'],
  Login: ['/login', 'ログイン', 'guestOnly'],
  SignUp: ['/signUp', '新規登録', 'open', { standalone: { guard: 'guestOnly' } }],
  MailAuth: ['/mailAuth', 'メールアドレス認証', 'signed'],
  PasswordReset: ['/resetPassword', 'パスワードリセット', 'guestOnly'],
  PasswordResetSend: ['/resetPasswordSend', 'パスワード再発行', 'guestOnly'],
  Register: ['/register', 'アカウント登録', 'none'],
  QRcodeGetItem: ['/items/:itemId/serials/:serialId', 'QRコードアイテム', 'open'],
  QRcodeGetItemMulti: ['/itemMulti/:multiItemId/:status(complete)?', 'QRコードアイテム', 'open'],
  QRcodeGetGachaTicket: ['/gachaTickets/:gachaTicketId/serials/:serialId', 'QRコードガチャチケット', 'open'],
  Tutorial: ['/tutorial', 'チュートリアル', 'open'],
  Zoravit: ['/zoravit/:zoravitId', '短縮リンク', 'open'],

  // Global browsing, events and pick-up
  GlobalHome: ['/home', 'ホーム', 'open', { standalone: { guard: 'none' } }],
  GlobalArtist: ['/artist', 'アーティスト一覧', 'open', { standalone: { guard: 'none' } }],
  ArtistSearch: ['/artistSearch', 'アーティスト検索', 'open', { standalone: { guard: 'none' } }],
  GlobalEvents: ['/campaign-events/:tab(mission|campaign)?', 'イベント', 'signed', { standalone: { needs: ['mission', 'campaign'] } }],
  TavrineEvents: ['/events', 'イベント', 'open'],
  TavrineEventDetail: ['/events/:eventId', 'イベント', 'open'],
  TavrineEventCollectionDetail: ['/events/:eventId/collections/:collectionId', 'コレクション詳細(イベント)', 'open'],
  MyOwnedTicketsEventSelection: ['/pickup', '受け取り商品があるイベント一覧', 'signed', { standalone: { guard: 'open' } }],
  MyOwnedTickets: ['/pickup/:eventId', '受け取り商品', 'signed', { standalone: { guard: 'open' } }],
  MyOwnedTicketsHistory: ['/pickup/:eventId/history', '受け取った商品', 'signed', { standalone: { guard: 'open' } }],
  MyOwnedTicketDetail: ['/pickup/:eventId/collections/:collectionId/pickupUser/:pickupUserId', '受け取り商品詳細', 'signed', { standalone: { guard: 'open' } }],
  Market: ['/market', 'マーケット', 'none'],
  Gachas: ['/globalGachas', 'ガチャ', 'none'],
  GlobalCollections: ['/myCollections', 'マイコレクション', 'signed', { standalone: { guard: 'none' } }],

  // The user's own pages and other users' profiles
  MyProfile: ['/myProfile', 'プロフィール', 'signed'],
  MyTickets: ['/myTickets', 'イベントチケット', 'signed'],
  EditCustomProfile: ['/myProfile/editCustomProfile', 'カスタムプロフィール編集', 'none'],
  CustomProfileEditWallPaper: ['/myProfile/customProfileEditWallPaper', '背景を変更', 'signed'],
  CustomProfileEditAvatar: ['/myProfile/CustomProfileEditAvatar', 'アバターを変更', 'signed'],
  MyProfileEdit: ['/myProfile/edit', 'プロフィール編集', 'signed'],
  MyOwnedItems: ['/myOwnedItems', '所有アイテム一覧', 'signed'],
  MySellListingItems: ['/mySellListingItems', '出品中のアイテム', 'none'],
  MyTradeRequestingItems: ['/myTradeRequestingItems', '申請中アイテム', 'none'],
  MyRanking: ['/myRanking', 'マイランキング', 'signed'],
  UserProfile: ['/userProfile/:userId', 'ユーザープロフィール', 'open', { standalone: { guard: 'signed' } }],
  UserItemDetail: ['/userProfile/:userId/ownedItems/:itemId', 'ユーザーアイテム一覧', 'open'],
  UserCollectionDetail: ['/userProfile/:userId/collections/:collectionId', 'コレクション', 'open', { page: 'CollectionDetail' }],

  // Notifications and official information
  Notifications: ['/notifications', '通知一覧', 'signed'],
  NotificationDetail: ['/notifications/:notificationId', '通知詳細', 'signed'],
  OfficialInformation: ['/officialInformation', '公式からの通知', 'open', { standalone: { guard: 'none' } }],
  OfficialInformationDetail: ['/officialInformation/:notificationId', '公式情報詳細', 'open'],

  // Settings
  Setting: ['/setting', '設定', 'signed'],
  MailRegister: ['/mailRegister', 'メールアドレス登録', 'signed'],
  EmailNotificationSettings: ['/settings/notifications/email', 'メール通知', 'signed'],
  PushNotificationSettings: ['/settings/notifications/push', 'プッシュ通知', 'signed'],
  AutoFollowSettings: ['/settings/autoFollowSettings', '自動フォロー設定', 'signed', { standalone: { guard: 'none' } }],
  PaymentMethodSetting: ['/setting/paymentMethod', '支払い方法', 'signed'],
  PaymentDetail: ['/setting/PaymentDetail', '支払い方法', 'signed'],
  DeliveryInfoSetting: ['/setting/deliveryInfo', '配送設定', 'signed'],
  PersonalInfoSettings: ['/setting/personalInfo', '個人情報入力', 'signed'],
  StoreUserInfo: ['/setting/userInfo', 'お客様情報入力', 'signed'],
  StoreDeliveryInfo: ['/setting/storeDeliveryInfo', '配送先住所入力', 'signed'],
  BankCreate: ['/setting/bank', '振込先口座設定', 'signed'],
  AccountSetting: ['/setting/account', 'アカウント設定', 'signed'],
  PrivacySettings: ['/setting/privacySettings', 'プライバシー設定', 'signed'],
  LanguageSetting: ['/setting/languageSetting', '言語設定', 'signed'],
  PrivateSetting: ['/setting/private', '個人情報設定', 'none'],
  EmailSetting: ['/setting/email', 'メールアドレス設定', 'signed'],
  PasswordSetting: ['/setting/password', 'パスワード設定', 'signed'],
  Integrations: ['/setting/integrations', '外部連携', 'signed'],
  Deactivation: ['/setting/deactivation', '退会', 'signed'],
  DeactivationConfirm: ['/setting/deactivationConfirm', '退会', 'signed'],
  DeactivationCompletion: ['/setting/deactivationCompletion', '', 'guestOnly'],

  // Management
  Management: ['/manage', '管理', 'signed'],
  DeliveryManagement: ['/manage/deliveries', '配送管理', 'signed'],
  MembershipManagement: ['/manage/membership', 'メンバーシップ管理', 'signed'],
  ItemOrders: ['/manage/itemOrders', 'アイテム取得履歴', 'signed'],
  ResaleManagement: ['/manage/resales/:tab(raffle|purchased)?', 'リセール管理', 'anyUser', { standalone: { guard: 'signed' } }],
  SMSVerification: ['/manage/sms-verification', 'SMS認証', 'signed'],
  LotteryApplications: ['/manage/lotteryApplications', '抽選応募管理', 'anyUser'],

  // Wallet
  Wallet: ['/wallet', 'ウォレット', 'signed'],
  PointOrders: ['/wallet/prepaidPoint/orders', 'ポイント履歴', 'signed'],
  PrepaidPointCharge: ['/wallet/prepaidPoint/charge', 'ポイント購入', 'signed'],
  GachaTicketPurchase: ['/wallet/gachaTicket/purchase', 'ガチャチケット購入', 'signed'],
  TicketOrders: ['/wallet/gachaTicketOrders', 'ガチャチケット履歴', 'signed'],

  // Artist registration
  SignUpArtist: ['/artist/signUp', 'アーティスト登録', 'open', { standalone: { guard: 'none' } }],
  ProfileInputArtist: ['/artist/profileInput', 'アーティスト情報入力', 'signed', { standalone: { guard: 'none' } }],
  MailAuthArtist: ['/artist/mailAuth', 'メールアドレス認証', 'guestOnly', { standalone: { guard: 'none' } }],

  // Artist pages, membership and store
  ArtistTop: ['/artists/:artistId/home', 'アーティストトップ', 'open', { standalone: { name: 'ホーム' } }],
  ArtistMembership: ['/artists/:artistId/membership', 'メンバーシップ', 'open'],
  ArtistMembershipPurchaseProceed: ['/artists/:artistId/membership/:productId', '支払い方法を選択', 'open'],
  ArtistMembershipPurchaseConfirmation: ['/artists/:artistId/membership/:productId/confirmation', '支払い確認画面', 'anyUser', { standalone: { guard: 'signed' } }],
  ArtistMembershipCompletion: ['/artists/:artistId/membership/:productId/complete', 'メンバーシップ入会完了', 'anyUser', { standalone: { guard: 'signed' } }],
  ArtistMembershipPaymentEdit: ['/artists/:artistId/membership/:productId/edit', '支払い方法を変更', 'anyUser', { standalone: { guard: 'signed' } }],
  ArtistMembershipKonbiniCompletion: ['/artists/:artistId/membership/:productId/complete/:pendingPurchaseId', 'メンバーシップ入会手続き完了', 'anyUser', { page: 'ArtistMembershipCompletion', standalone: { guard: 'signed' } }],
  ArtistStore: ['/artists/:artistId/store', 'アーティストストア', 'open'],
  ArtistStoreItemDetail: ['/artists/:artistId/store/items/:itemId', 'アーティストストアアイテム詳細', 'open'],
  StoreItemPurchaseProceed: ['/carts/:cartId/proceed', '購入手続き(カート)', 'open'],
  StoreItemPurchaseConfirmation: ['/carts/:cartId/confirm', '購入内容の確認(カート)', 'open'],
  StorePurchaseOrders: ['/purchaseOrders', 'ストア購入履歴', 'signed'],
  StorePurchaseOrderDetail: ['/purchaseOrders/:purchaseOrderId', 'ストア購入履歴詳細', 'signed'],
  PaymentStatuses: ['/paymentStatus', '決済状況一覧', 'signed', { standalone: { guard: 'open' } }],
  PaymentStatusDetail: ['/paymentStatus/:pendingPurchaseId', '決済状況詳細', 'signed', { standalone: { guard: 'open' } }],
  StoreItemPurchaseComplete: ['/carts/:cartTransactionOrderId/completed', 'アイテム購入完了(カート)', 'signed'],
  StoreItemCompleteFree: ['/artists/:artistId/store/items/:itemId/complete', 'アイテム購入完了', 'open'],
  StoreRequestProvidableItemSearch: ['/artists/:artistId/store/search', 'アイテム検索', 'open'],
  StoreCollectionsSelect: ['/artists/:artistId/store/collections', 'コレクションから探す', 'open'],
  StoreCollectionDetail: ['/artists/:artistId/store/collections/:collectionId', 'コレクション詳細', 'open'],
  ArtistGachaDetailLatest: ['/artists/:artistId/gachas/latest', 'ガチャ', 'none'],
  ArtistGachas: ['/artists/:artistId/gachas', 'ガチャ一覧', 'signed', { standalone: { guard: 'open' } }],
  ArtistGachaDetail: ['/artists/:artistId/gachas/:gachaId', 'ガチャ', 'open'],
  ArtistGallery: ['/artists/:artistId/gallery', 'ギャラリー一覧', 'open'],
  ArtistGalleryTabs: ['/artists/:artistId/gallery/:tab?', 'ギャラリー一覧', 'open', { page: 'ArtistGallery' }],
  ArtistPosts: ['/artists/:artistId/posts', 'ポスト一覧', 'open'],
  ArtistPostVideos: ['/artists/:artistId/postVideos', 'ポスト動画タブ', 'open'],
  ArtistEvents: ['/artists/:artistId/events', 'イベント', 'open', { standalone: { path: '/artist-events' } }],
  ArtistMissions: ['/artists/:artistId/missions', 'ミッション一覧', 'open'],
  ArtistMissionDetail: ['/artists/:artistId/missions/:missionId', 'ミッション詳細', 'open', { page: 'MissionDetail', standalone: { guard: 'none' } }],
  ArtistMissionAccomplished: ['/artists/:artistId/missions/:missionId/completed', 'ミッション完了', 'signed', { page: 'MissionAccomplished', standalone: { guard: 'none' } }],
  ArtistCollections: ['/artists/:artistId/collections', 'コレクション一覧', 'open'],
  ArtistMarket: ['/artists/:artistId/market', 'アーティストマーケット', 'none'],
  ArtistCampaignDetail: ['/artists/:artistId/campaigns/:campaignId', 'キャンペーン詳細ランキング', 'open'],
  ArtistRanking: ['/artists/:artistId/ranking', 'ランキング', 'open'],
  ArtistOfficialInformation: ['/artists/:artistId/officialInformation', '公式情報', 'open'],
  RecentViewedItems: ['/artists/:artistId/items/recently', '最近みた商品', 'open'],
  NewStoreItems: ['/artists/:artistId/items/new', 'ストア新着', 'anyUser', { standalone: { path: '/artists/:artistId/items/new' } }],
  RecommendCollections: ['/artists/:artistId/items/recommended', '閲覧履歴からのおすすめ', 'anyUser'],

  // Missions, carts, items, posts, collections, gacha results, owned items and tickets
  MissionDetail: ['/missions/:missionId', 'ミッション詳細', 'open'],
  MissionAccomplished: ['/missions/:missionId/completed', 'ミッション完了', 'signed'],
  ItemMissions: ['/artists/:artistId/itemMissions/:itemId', 'アイテムミッション', 'signed'],
  StoreCartList: ['/carts', 'カート一覧', 'anyUser'],
  StoreCartDetail: ['/carts/:cartId', 'カート詳細', 'anyUser'],
  CampaignDetail: ['/campaigns/:campaignId', 'キャンペーン詳細ランキング', 'open', { page: 'ArtistCampaignDetail', standalone: { guard: 'none' } }],
  ItemDetail: ['/items/:itemId', 'アイテム詳細', 'none'],
  PostDetail: ['/posts/:postId', 'ポスト詳細', 'open'],
  PostVideoDetailModal: ['/posts/:postId/video', 'ポスト動画詳細画面', 'open'],
  UserItemInformation: ['/userProfile/:userId/ownedItem/:itemId/information', 'アイテム情報', 'signed'],
  OwnedItemInformation: ['/ownedItems/:itemId/information', 'アイテム情報', 'signed', { page: 'UserItemInformation' }],
  OwnedItemNftItems: ['/ownedItems/:itemId/nftItems', 'NFTアイテム情報', 'signed', { standalone: { guard: 'none' } }],
  OwnedItemNftItemDetail: ['/ownedItems/:itemId/nftItems/:serialId', 'NFTアイテム情報', 'signed', { standalone: { guard: 'none' } }],
  CollectionDetail: ['/collections/:collectionId', 'コレクション', 'open'],
  CollectionItemDetail: ['/collections/:collectionId/items/:itemId', 'コレクションアイテム詳細', 'open', { standalone: { guard: 'signed' } }],
  SingleGachaResult: ['/gachas/:gachaId/completed/:gachaOrderId', '単発ガチャ結果', 'signed'],
  TenGachaResult: ['/gachas/:gachaId/completed/:gachaOrderId', '10連ガチャ結果', 'none'],
  GachaItemList: ['/artists/:artistId/gachas/:gachaId/items', 'ガチャ排出一覧', 'open'],
  OwnedItemDetail: ['/ownedItems/:itemId', '所有アイテム詳細', 'signed'],
  UserOwnedItems: ['/userProfile/:userId/ownedItems', '所有アイテム一覧', 'open'],
  TicketShareSelect: ['/ownedItems/:itemId/serials/:serialId/ticketShareSelect', 'チケットの分配', 'signed'],
  TicketShareCopy: ['/ownedItems/:itemId/serials/:serialId/ticketShareCopy', 'チケットの分配', 'signed'],
  TicketShareConfirm: ['/ticketDistribution/:token', 'チケットの受け取り', 'open'],

  // Threads and comments
  ArtistThreads: ['/artists/:artistId/threads', 'スレッド一覧', 'open'],
  ArtistThreadCreate: ['/artists/:artistId/threads/create', 'スレッド新規作成', 'signed'],
  ArtistThreadEdit: ['/artists/:artistId/threads/:threadId/edit', 'スレッド編集', 'signed', { standalone: { path: '/artists/:artistId/threads/:threadId/edit' } }],
  ArtistThreadDetail: ['/threads/:threadId', 'スレッド詳細', 'open'],
  ThreadCommentCreate: ['/threads/:threadId/create', 'スレッドへのコメント投稿', 'none'],
  ReplyDetail: ['/:type(threads|items|missions)/:id/comments/:commentId', 'スレッドコメント詳細', 'open'],
  ItemComment: ['/:itemId/comments', 'コメント', 'open'],
  CommentDetail: ['/comments/:commentId', 'コメント詳細', 'none'],

  // Trades
  ArtistTrade: ['/artists/:artistId/trade', 'トレード', 'open'],
  MyTrade: ['/myTrade', 'トレードBox', 'signed'],
  MyTradeDetail: ['/myTrade/:tradeNegotiationId', 'マイトレード詳細', 'signed'],
  UserTradeDetail: ['/trade/:tradeNegotiationId', 'トレード詳細', 'signed'],
  TradeRequestUserSelect: ['/items/:itemId/requestTrade/selectCandidate', 'トレード申請するユーザーの選択', 'none'],
  TradeRequestProvidableItemSelect: ['/items/:itemId/requestTrade/selectProvidableItem', 'トレード申請の提供アイテム選択', 'none'],
  TradeRequestConfirm: ['/items/:itemId/requestTrade/confirm', 'トレード申請の確認', 'none'],
  SerialNumberSelect: ['/users/:userId/items/:itemId/requestTrade', 'シリアルナンバーを選択', 'signed'],

  // Live streams
  LiveDetail: ['/live/:liveStreamId', '配信ライブ詳細', 'signed', { needs: ['liveStream'] }],

  // Resale
  ResaleCreate: ['/resale/create/:itemId', 'リセール出品', 'anyUser'],
  ResaleCreatePrecaution: ['/resale/create/:itemId/precaution', '出品の際の注意事項', 'anyUser'],
  ResaleCreateConfirmation: ['/resale/create/:itemId/confirmation', 'リセール出品アイテムの確認', 'anyUser'],
  ResaleCreateCompletion: ['/resale/create/:itemId/completion', 'リセール出品完了', 'anyUser'],
  ResaleDetail: ['/resale/:resaleItemId', 'リセール出品詳細', 'anyUser'],
  ResaleApplicationDetail: ['/resale/application/:itemId', 'リセール応募情報', 'anyUser'],
  ResaleApplicationCreatePrecaution: ['/resale/application/:itemId/precaution', 'リセール応募注意事項', 'anyUser'],
  ResaleApplicationCreate: ['/resale/application/:itemId/create', 'リセール応募', 'anyUser'],
  ResaleApplicationCreateConfirmation: ['/resale/application/:itemId/confirmation', 'リセール応募確認', 'anyUser'],
  ResaleApplicationCreateCompletion: ['/resale/application/:itemId/completion/:raffleId', 'リセール応募完了', 'anyUser'],

  // Lotteries, pre-sales and resale raffles
  LotteryApplicationDetail: ['/lotteryApplications/:preSaleId', '抽選結果詳細', 'anyUser'],
  LotteryApplicationDetailPaymentConfirmation: ['/lotteryApplications/:preSaleId/payment/confirmation', 'チケット代金のお支払い', 'anyUser'],
  LotteryApplicationDetailCancelCompletion: ['/lotteryApplications/:preSaleId/cancelCompletion', '抽選キャンセル完了', 'anyUser'],
  LotteryDetail: ['/preSales/:preSaleId/lottery', '先行販売詳細(抽選応募ページ)', 'open'],
  LotteryConfirmation: ['/preSales/:preSaleId/lottery/confirmation', '応募情報詳細', 'anyUser'],
  LotteryCompletion: ['/preSales/:preSaleId/lottery/completion', '先行販売応募完了', 'anyUser'],
  FirstComeFirstServedDetail: ['/preSales/:preSaleId/firstComeFirstServed', '販売情報詳細(先行販売ページ)', 'open'],
  FirstComeFirstServedConfirmation: ['/preSales/:preSaleId/firstComeFirstServed/confirmation', '購入情報詳細(先行販売ページ)', 'anyUser'],
  FirstComeFirstServedComplete: ['/preSales/:preSaleId/:cartTransactionOrderId/completed', 'アイテム購入完了(先行販売)', 'anyUser'],
  LotteryUserInfo: ['/preSales/:preSaleId/setting/lotteryUserInfo', 'お客様情報入力', 'anyUser'],
  LotteryDeliveryInfo: ['/preSales/:preSaleId/setting/lotteryDeliveryInfo', '配送先住所入力', 'anyUser'],
  ResaleRaffleDetail: ['/resale/:itemId/raffle/:raffleId', 'リセール応募詳細', 'anyUser'],
  ResaleRaffleDetailCancelCompletion: ['/resale/:itemId/raffle/:raffleId/cancel/completion', 'リセール応募キャンセル完了', 'anyUser'],
  ResaleRaffleRepaymentConfirmation: ['/resale/:itemId/raffle/:raffleId/payment/confirmation', 'リセールお支払い', 'anyUser'],
  ResaleRaffleRepaymentCompletion: ['/resale/:itemId/raffle/:raffleId/payment/completion', 'リセールお支払い完了', 'anyUser'],

  // Console
  ConsoleDashboard: ['/console/dashboard', 'ダッシュボード', 'signed'],
  ConsoleItems: ['/console/items', 'アイテム一覧', 'signed'],
  ConsoleItemDetail: ['/console/items/:itemId', 'アイテム詳細', 'signed'],
  ConsoleItemInformation: ['/console/items/:itemId/information', 'アイテム情報', 'signed'],
  ConsoleItemInformationLimitUser: ['/console/items/:itemId/purchaseUsers', '購入可能者一覧', 'signed'],
  ConsoleItemCreate: ['/console/items/create/:resourceType', 'アイテム作成', 'signed'],
  ConsoleItemEdit: ['/console/items/:itemId/edit', 'アイテム編集', 'signed'],
  ConsoleItemOrders: ['/console/items/itemOrders', 'アイテム購入履歴', 'signed'],
  ConsoleCollections: ['/console/collections', 'コレクション一覧', 'signed'],
  ConsoleTavrineEvents: ['/console/events', 'イベント一覧', 'signed'],
  ConsoleTavrineEventCreate: ['/console/events/create', 'イベント作成', 'signed'],
  ConsoleTavrineEventEdit: ['/console/events/:eventId/edit', 'イベント編集', 'signed'],
  ConsoleTavrineEventDetail: ['/console/events/:eventId', 'イベント詳細', 'signed'],
  ConsoleQuantityManagements: ['/events/:eventId/collections/:collectionId/quantityManagement', '個数管理', 'signed'],
  ConsoleTicketReceives: ['/console/events/:eventId/collections/:collectionId/ticketReceives/:type(history)?', '受け取り一覧', 'signed'],
  ConsoleTicketReceiveDetail: ['/console/events/:eventId/collections/:collectionId/ticketReceives/:pickupUserId', '受け取り詳細', 'signed'],
  ConsoleEventCollectionReceiveTimeEdit: ['/console/events/:eventId/collections/:collectionId/receiveTime/edit', 'コレクション受け取り時間編集', 'signed'],
  ConsoleCollectionCreate: ['/console/collections/create', 'コレクション作成', 'signed'],
  ConsoleCollectionEdit: ['/console/collections/:collectionId/edit', 'コレクション編集', 'signed'],
  ConsoleCollectionDetail: ['/console/collections/:collectionId', 'コレクション詳細', 'signed'],
  ConsoleMembership: ['/console/membership', 'メンバーシップ管理', 'signed'],
  ConsoleMembershipDetail: ['/console/membershipPlan/:planId', 'メンバーシッププラン詳細', 'signed'],
  ConsoleCampaigns: ['/console/campaigns', 'コンテスト一覧', 'signed'],
  ConsoleCampaignDetail: ['/console/campaigns/:campaignId', 'コンテスト一覧', 'signed'],
  ConsoleOfficialInformations: ['/console/officialInformations', '公式情報一覧', 'signed'],
  ConsoleOfficialInformationCreate: ['/console/officialInformations/create', '公式情報作成', 'signed'],
  ConsoleOfficialInformationEdit: ['/console/officialInformations/:officialInformationId/edit', '公式情報編集', 'signed'],
  ConsolePostDetail: ['/console/posts/:postId', 'ポスト詳細', 'signed'],
  ConsolePostCreate: ['/console/posts/create/:resourceType', 'ポスト作成', 'signed'],
  ConsolePost: ['/console/posts', 'ポスト一覧', 'signed'],
  ConsolePostCategories: ['/console/postCategories', 'ポストカテゴリの管理', 'signed'],
  ConsoleUnpublishedPosts: ['/console/posts/unpublished', '未投稿ポスト一覧', 'signed'],
  ConsolePostEdit: ['/console/posts/edit/:postId', 'ポスト編集', 'signed'],
  ConsoleAccountSetting: ['/console/setting/account', 'アカウント設定', 'signed'],
  ConsoleMyProfileEdit: ['/console/myProfile/edit', 'プロフィール設定', 'signed'],
  ConsoleRevenue: ['/console/revenue', '収益管理', 'signed'],
  ConsoleBankEdit: ['/console/setting/bank', '口座情報設定', 'signed'],
  ConsoleBusinessEdit: ['/console/setting/business', 'ビジネス情報設定', 'signed'],
  ConsoleMissions: ['/console/missions', '管理画面ミッション一覧', 'signed'],
  ConsoleMissionCreate: ['/console/missions/create/:missionType', '管理画面ミッション作成', 'signed'],
  ConsoleMissionEdit: ['/console/missions/:missionId/edit', 'ミッション編集', 'signed'],
  ConsoleCryptocurrencyWallet: ['/console/setting/cryptcurrencyWallet', '仮想通貨ウォレット連携', 'signed'],
  ConsoleLiveSetting: ['/console/live/setting', 'ライブ配信', 'signed', { needs: ['liveStream'] }],
  ConsoleLiveDetail: ['/console/live/:liveStreamId', 'ライブ配信', 'signed', { needs: ['liveStream'] }],
  ConsoleLiveFinish: ['/console/live/:liveStreamId/finish', 'ライブ配信', 'signed', { needs: ['liveStream'] }],
  ConsoleMembershipExplain: ['/console/membershipExplain', '月額メンバーシップ', 'signed'],
  ConsoleMembershipCreate: ['/console/membershipCreate', '月額メンバーシップの開設', 'signed'],
  ConsoleMembershipEdit: ['/console/membershipEdit/:planId', '月額メンバーシップの編集', 'signed'],
  ConsoleOrders: ['/console/orders', '注文履歴', 'signed'],
  ConsoleUsers: ['/console/users', '顧客情報', 'signed'],
  ConsoleUserDetail: ['/console/user/:userId', '顧客情報詳細', 'signed'],
  ConsoleUserOwnedItems: ['/console/user/:userId/ownedItems', 'ユーザー所有アイテム', 'signed'],
  ConsoleUserOwnedItemDetail: ['/console/user/:userId/ownedItems/:itemId', 'ユーザー所有アイテム詳細', 'signed'],
  ConsoleUserOrders: ['/console/users/:userId/orders', '顧客情報', 'signed'],
  ConsoleOrderDetail: ['/console/orders/:orderId/users/:userId', '注文履歴', 'signed'],
  ConsoleData: ['/console/data', 'データ分析', 'signed'],
  ConsoleDeliveryManagement: ['/console/deliveries', '配送管理', 'anyUser'],
  ConsoleCampaignBannerSetting: ['/console/banner/setting', 'バナー設定', 'signed'],
  ConsolePreSaleCreate: ['/console/events/:eventId/preSale/create/:preSaleType', '先行販売作成', 'anyUser'],
  ConsolePreSaleDetail: ['/console/preSale/:preSaleId', '先行販売詳細', 'anyUser'],
  ConsolePreSaleEdit: ['/console/events/:eventId/preSale/:preSaleId/edit', '先行販売編集', 'anyUser'],
  ConsoleLotteryManagementDetail: ['/console/preSales/:preSaleId/lotteryManagements/users/:userId', '抽選応募者管理', 'anyUser'],
  ConsoleLotteryCsvUpload: ['/console/preSales/:preSaleId/lotteryManagements/csv', '当選者の一括登録', 'anyUser'],
  ConsoleLotteryManagements: ['/console/preSales/:preSaleId/lotteryManagements', '当選者管理', 'anyUser'],
} as const satisfies Record<string, Screen>

type Screens = typeof screens

export type RouteKey = keyof Screens

/** Path patterns as texts of their own, so that their parameters can be checked. */
export type RoutePaths = { [Key in RouteKey]: Screens[Key][0] }

type PageOf<Key extends RouteKey> = Screens[Key] extends readonly [string, string, 'none', ...unknown[]]
  ? never
  : Screens[Key] extends readonly [string, string, Guard, { readonly page: infer Other }]
    ? Other
    : Key

/** The screens that have a page of their own. */
export type PageKey = { [Key in RouteKey]: PageOf<Key> }[RouteKey]

export type RouteTable = Record<RouteKey, RouteEntry>

const createTable = (read: (screen: Screen) => RouteEntry) =>
  Object.fromEntries(
    Object.entries<Screen>(screens).map(([key, screen]) => [key, read(screen)]),
  ) as RouteTable

const readEntry = ([path, name, guard, { page, needs } = {}]: Screen) => ({ path, name, guard, page, needs })

export const organizationRoutes = createTable(readEntry)

// With a single artist the artist's pages move to the top level.
export const standaloneRoutes = createTable((screen) => ({
  ...readEntry(screen),
  path: screen[0].replace('/artists/:artistId', ''),
  ...screen[3]?.standalone,
}))
