// Every screen's path and title. The order has no meaning: each router tries its own list in order.
// Titles go to the document's head and stay Japanese in both languages.
export const organizationRoutes = {
  // Entry, sign-in and links
  Top: { path: '/top', name: 'トップ' },
  Login: { path: '/login', name: 'ログイン' },
  SignUp: { path: '/signUp', name: '新規登録' },
  MailAuth: { path: '/mailAuth', name: 'メールアドレス認証' },
  PasswordReset: { path: '/resetPassword', name: 'パスワードリセット' },
  PasswordResetSend: { path: '/resetPasswordSend', name: 'パスワード再発行' },
  Register: { path: '/register', name: 'アカウント登録' },
  QRcodeGetItem: { path: '/items/:itemId/serials/:serialId', name: 'QRコードアイテム' },
  QRcodeGetItemMulti: { path: '/itemMulti/:multiItemId/:status(complete)?', name: 'QRコードアイテム' },
  QRcodeGetGachaTicket: {
    path: '/gachaTickets/:gachaTicketId/serials/:serialId',
    name: 'QRコードガチャチケット',
  },
  Tutorial: { path: '/tutorial', name: 'チュートリアル' },
  Zoravit: { path: '/zoravit/:zoravitId', name: '短縮リンク' },

  // Global browsing, events and pick-up
  GlobalHome: { path: '/home', name: 'ホーム' },
  GlobalArtist: { path: '/artist', name: 'アーティスト一覧' },
  ArtistSearch: { path: '/artistSearch', name: 'アーティスト検索' },
  GlobalEvents: { path: '/campaign-events/:tab(mission|campaign)?', name: 'イベント' },
  TavrineEvents: { path: '/events', name: 'イベント' },
  TavrineEventDetail: { path: '/events/:eventId', name: 'イベント' },
  TavrineEventCollectionDetail: {
    path: '/events/:eventId/collections/:collectionId',
    name: 'コレクション詳細(イベント)',
  },
  MyOwnedTicketsEventSelection: { path: '/pickup', name: '受け取り商品があるイベント一覧' },
  MyOwnedTickets: { path: '/pickup/:eventId', name: '受け取り商品' },
  MyOwnedTicketsHistory: { path: '/pickup/:eventId/history', name: '受け取った商品' },
  MyOwnedTicketDetail: {
    path: '/pickup/:eventId/collections/:collectionId/pickupUser/:pickupUserId',
    name: '受け取り商品詳細',
  },
  Market: { path: '/market', name: 'マーケット' },
  Gachas: { path: '/globalGachas', name: 'ガチャ' },
  GlobalCollections: { path: '/myCollections', name: 'マイコレクション' },

  // The user's own pages and other users' profiles
  MyProfile: { path: '/myProfile', name: 'プロフィール' },
  MyTickets: { path: '/myTickets', name: 'イベントチケット' },
  EditCustomProfile: { path: '/myProfile/editCustomProfile', name: 'カスタムプロフィール編集' },
  CustomProfileEditWallPaper: { path: '/myProfile/customProfileEditWallPaper', name: '背景を変更' },
  CustomProfileEditAvatar: { path: '/myProfile/CustomProfileEditAvatar', name: 'アバターを変更' },
  MyProfileEdit: { path: '/myProfile/edit', name: 'プロフィール編集' },
  MyOwnedItems: { path: '/myOwnedItems', name: '所有アイテム一覧' },
  MySellListingItems: { path: '/mySellListingItems', name: '出品中のアイテム' },
  MyTradeRequestingItems: { path: '/myTradeRequestingItems', name: '申請中アイテム' },
  MyRanking: { path: '/myRanking', name: 'マイランキング' },
  UserProfile: { path: '/userProfile/:userId', name: 'ユーザープロフィール' },
  UserItemDetail: { path: '/userProfile/:userId/ownedItems/:itemId', name: 'ユーザーアイテム一覧' },
  UserCollectionDetail: { path: '/userProfile/:userId/collections/:collectionId', name: 'コレクション' },

  // Notifications and official information
  Notifications: { path: '/notifications', name: '通知一覧' },
  NotificationDetail: { path: '/notifications/:notificationId', name: '通知詳細' },
  OfficialInformation: { path: '/officialInformation', name: '公式からの通知' },
  OfficialInformationDetail: { path: '/officialInformation/:notificationId', name: '公式情報詳細' },

  // Settings
  Setting: { path: '/setting', name: '設定' },
  MailRegister: { path: '/mailRegister', name: 'メールアドレス登録' },
  EmailNotificationSettings: { path: '/settings/notifications/email', name: 'メール通知' },
  PushNotificationSettings: { path: '/settings/notifications/push', name: 'プッシュ通知' },
  AutoFollowSettings: { path: '/settings/autoFollowSettings', name: '自動フォロー設定' },
  PaymentMethodSetting: { path: '/setting/paymentMethod', name: '支払い方法' },
  PaymentDetail: { path: '/setting/PaymentDetail', name: '支払い方法' },
  DeliveryInfoSetting: { path: '/setting/deliveryInfo', name: '配送設定' },
  PersonalInfoSettings: { path: '/setting/personalInfo', name: '個人情報入力' },
  StoreUserInfo: { path: '/setting/userInfo', name: 'お客様情報入力' },
  StoreDeliveryInfo: { path: '/setting/storeDeliveryInfo', name: '配送先住所入力' },
  BankCreate: { path: '/setting/bank', name: '振込先口座設定' },
  AccountSetting: { path: '/setting/account', name: 'アカウント設定' },
  PrivacySettings: { path: '/setting/privacySettings', name: 'プライバシー設定' },
  LanguageSetting: { path: '/setting/languageSetting', name: '言語設定' },
  PrivateSetting: { path: '/setting/private', name: '個人情報設定' },
  EmailSetting: { path: '/setting/email', name: 'メールアドレス設定' },
  PasswordSetting: { path: '/setting/password', name: 'パスワード設定' },
  Integrations: { path: '/setting/integrations', name: '外部連携' },
  Deactivation: { path: '/setting/deactivation', name: '退会' },
  DeactivationConfirm: { path: '/setting/deactivationConfirm', name: '退会' },
  DeactivationCompletion: { path: '/setting/deactivationCompletion', name: '' },

  // Management
  Management: { path: '/manage', name: '管理' },
  DeliveryManagement: { path: '/manage/deliveries', name: '配送管理' },
  MembershipManagement: { path: '/manage/membership', name: 'メンバーシップ管理' },
  ItemOrders: { path: '/manage/itemOrders', name: 'アイテム取得履歴' },
  ResaleManagement: { path: '/manage/resales/:tab(raffle|purchased)?', name: 'リセール管理' },
  SMSVerification: { path: '/manage/sms-verification', name: 'SMS認証' },
  LotteryApplications: { path: '/manage/lotteryApplications', name: '抽選応募管理' },

  // Wallet
  Wallet: { path: '/wallet', name: 'ウォレット' },
  PointOrders: { path: '/wallet/prepaidPoint/orders', name: 'ポイント履歴' },
  PrepaidPointCharge: { path: '/wallet/prepaidPoint/charge', name: 'ポイント購入' },
  GachaTicketPurchase: { path: '/wallet/gachaTicket/purchase', name: 'ガチャチケット購入' },
  TicketOrders: { path: '/wallet/gachaTicketOrders', name: 'ガチャチケット履歴' },

  // Artist registration
  SignUpArtist: { path: '/artist/signUp', name: 'アーティスト登録' },
  ProfileInputArtist: { path: '/artist/profileInput', name: 'アーティスト情報入力' },
  MailAuthArtist: { path: '/artist/mailAuth', name: 'メールアドレス認証' },

  // Artist pages, membership and store
  ArtistTop: { path: '/artists/:artistId/home', name: 'アーティストトップ' },
  ArtistMembership: { path: '/artists/:artistId/membership', name: 'メンバーシップ' },
  ArtistMembershipPurchaseProceed: {
    path: '/artists/:artistId/membership/:productId',
    name: '支払い方法を選択',
  },
  ArtistMembershipPurchaseConfirmation: {
    path: '/artists/:artistId/membership/:productId/confirmation',
    name: '支払い確認画面',
  },
  ArtistMembershipCompletion: {
    path: '/artists/:artistId/membership/:productId/complete',
    name: 'メンバーシップ入会完了',
  },
  ArtistMembershipPaymentEdit: {
    path: '/artists/:artistId/membership/:productId/edit',
    name: '支払い方法を変更',
  },
  ArtistMembershipKonbiniCompletion: {
    path: '/artists/:artistId/membership/:productId/complete/:pendingPurchaseId',
    name: 'メンバーシップ入会手続き完了',
  },
  ArtistStore: { path: '/artists/:artistId/store', name: 'アーティストストア' },
  ArtistStoreItemDetail: {
    path: '/artists/:artistId/store/items/:itemId',
    name: 'アーティストストアアイテム詳細',
  },
  StoreItemPurchaseProceed: { path: '/carts/:cartId/proceed', name: '購入手続き(カート)' },
  StoreItemPurchaseConfirmation: { path: '/carts/:cartId/confirm', name: '購入内容の確認(カート)' },
  StorePurchaseOrders: { path: '/purchaseOrders', name: 'ストア購入履歴' },
  StorePurchaseOrderDetail: { path: '/purchaseOrders/:purchaseOrderId', name: 'ストア購入履歴詳細' },
  PaymentStatuses: { path: '/paymentStatus', name: '決済状況一覧' },
  PaymentStatusDetail: { path: '/paymentStatus/:pendingPurchaseId', name: '決済状況詳細' },
  StoreItemPurchaseComplete: {
    path: '/carts/:cartTransactionOrderId/completed',
    name: 'アイテム購入完了(カート)',
  },
  StoreItemCompleteFree: {
    path: '/artists/:artistId/store/items/:itemId/complete',
    name: 'アイテム購入完了',
  },
  StoreRequestProvidableItemSearch: { path: '/artists/:artistId/store/search', name: 'アイテム検索' },
  StoreCollectionsSelect: { path: '/artists/:artistId/store/collections', name: 'コレクションから探す' },
  StoreCollectionDetail: {
    path: '/artists/:artistId/store/collections/:collectionId',
    name: 'コレクション詳細',
  },
  ArtistGachaDetailLatest: { path: '/artists/:artistId/gachas/latest', name: 'ガチャ' },
  ArtistGachas: { path: '/artists/:artistId/gachas', name: 'ガチャ一覧' },
  ArtistGachaDetail: { path: '/artists/:artistId/gachas/:gachaId', name: 'ガチャ' },
  ArtistGallery: { path: '/artists/:artistId/gallery', name: 'ギャラリー一覧' },
  ArtistGalleryTabs: { path: '/artists/:artistId/gallery/:tab?', name: 'ギャラリー一覧' },
  ArtistPosts: { path: '/artists/:artistId/posts', name: 'ポスト一覧' },
  ArtistPostVideos: { path: '/artists/:artistId/postVideos', name: 'ポスト動画タブ' },
  ArtistEvents: { path: '/artists/:artistId/events', name: 'イベント' },
  ArtistMissions: { path: '/artists/:artistId/missions', name: 'ミッション一覧' },
  ArtistMissionDetail: { path: '/artists/:artistId/missions/:missionId', name: 'ミッション詳細' },
  ArtistMissionAccomplished: {
    path: '/artists/:artistId/missions/:missionId/completed',
    name: 'ミッション完了',
  },
  ArtistCollections: { path: '/artists/:artistId/collections', name: 'コレクション一覧' },
  ArtistMarket: { path: '/artists/:artistId/market', name: 'アーティストマーケット' },
  ArtistCampaignDetail: {
    path: '/artists/:artistId/campaigns/:campaignId',
    name: 'キャンペーン詳細ランキング',
  },
  ArtistRanking: { path: '/artists/:artistId/ranking', name: 'ランキング' },
  ArtistOfficialInformation: { path: '/artists/:artistId/officialInformation', name: '公式情報' },
  RecentViewedItems: { path: '/artists/:artistId/items/recently', name: '最近みた商品' },
  NewStoreItems: { path: '/artists/:artistId/items/new', name: 'ストア新着' },
  RecommendCollections: { path: '/artists/:artistId/items/recommended', name: '閲覧履歴からのおすすめ' },

  // Missions, carts, items, posts, collections, gacha results, owned items and tickets
  MissionDetail: { path: '/missions/:missionId', name: 'ミッション詳細' },
  MissionAccomplished: { path: '/missions/:missionId/completed', name: 'ミッション完了' },
  ItemMissions: { path: '/artists/:artistId/itemMissions/:itemId', name: 'アイテムミッション' },
  StoreCartList: { path: '/carts', name: 'カート一覧' },
  StoreCartDetail: { path: '/carts/:cartId', name: 'カート詳細' },
  CampaignDetail: { path: '/campaigns/:campaignId', name: 'キャンペーン詳細ランキング' },
  ItemDetail: { path: '/items/:itemId', name: 'アイテム詳細' },
  PostDetail: { path: '/posts/:postId', name: 'ポスト詳細' },
  PostVideoDetailModal: { path: '/posts/:postId/video', name: 'ポスト動画詳細画面' },
  UserItemInformation: { path: '/userProfile/:userId/ownedItem/:itemId/information', name: 'アイテム情報' },
  OwnedItemInformation: { path: '/ownedItems/:itemId/information', name: 'アイテム情報' },
  OwnedItemNftItems: { path: '/ownedItems/:itemId/nftItems', name: 'NFTアイテム情報' },
  OwnedItemNftItemDetail: { path: '/ownedItems/:itemId/nftItems/:serialId', name: 'NFTアイテム情報' },
  CollectionDetail: { path: '/collections/:collectionId', name: 'コレクション' },
  CollectionItemDetail: {
    path: '/collections/:collectionId/items/:itemId',
    name: 'コレクションアイテム詳細',
  },
  SingleGachaResult: { path: '/gachas/:gachaId/completed/:gachaOrderId', name: '単発ガチャ結果' },
  TenGachaResult: { path: '/gachas/:gachaId/completed/:gachaOrderId', name: '10連ガチャ結果' },
  GachaItemList: { path: '/artists/:artistId/gachas/:gachaId/items', name: 'ガチャ排出一覧' },
  OwnedItemDetail: { path: '/ownedItems/:itemId', name: '所有アイテム詳細' },
  UserOwnedItems: { path: '/userProfile/:userId/ownedItems', name: '所有アイテム一覧' },
  TicketShareSelect: {
    path: '/ownedItems/:itemId/serials/:serialId/ticketShareSelect',
    name: 'チケットの分配',
  },
  TicketShareCopy: { path: '/ownedItems/:itemId/serials/:serialId/ticketShareCopy', name: 'チケットの分配' },
  TicketShareConfirm: { path: '/ticketDistribution/:token', name: 'チケットの受け取り' },

  // Threads and comments
  ArtistThreads: { path: '/artists/:artistId/threads', name: 'スレッド一覧' },
  ArtistThreadCreate: { path: '/artists/:artistId/threads/create', name: 'スレッド新規作成' },
  ArtistThreadEdit: { path: '/artists/:artistId/threads/:threadId/edit', name: 'スレッド編集' },
  ArtistThreadDetail: { path: '/threads/:threadId', name: 'スレッド詳細' },
  ThreadCommentCreate: { path: '/threads/:threadId/create', name: 'スレッドへのコメント投稿' },
  ReplyDetail: {
    path: '/:type(threads|items|missions)/:id/comments/:commentId',
    name: 'スレッドコメント詳細',
  },
  ItemComment: { path: '/:itemId/comments', name: 'コメント' },
  CommentDetail: { path: '/comments/:commentId', name: 'コメント詳細' },

  // Trades
  ArtistTrade: { path: '/artists/:artistId/trade', name: 'トレード' },
  MyTrade: { path: '/myTrade', name: 'トレードBox' },
  MyTradeDetail: { path: '/myTrade/:tradeNegotiationId', name: 'マイトレード詳細' },
  UserTradeDetail: { path: '/trade/:tradeNegotiationId', name: 'トレード詳細' },
  TradeRequestUserSelect: {
    path: '/items/:itemId/requestTrade/selectCandidate',
    name: 'トレード申請するユーザーの選択',
  },
  TradeRequestProvidableItemSelect: {
    path: '/items/:itemId/requestTrade/selectProvidableItem',
    name: 'トレード申請の提供アイテム選択',
  },
  TradeRequestConfirm: { path: '/items/:itemId/requestTrade/confirm', name: 'トレード申請の確認' },
  SerialNumberSelect: { path: '/users/:userId/items/:itemId/requestTrade', name: 'シリアルナンバーを選択' },

  // Live streams
  LiveDetail: { path: '/live/:liveStreamId', name: '配信ライブ詳細' },

  // Resale
  ResaleCreate: { path: '/resale/create/:itemId', name: 'リセール出品' },
  ResaleCreatePrecaution: { path: '/resale/create/:itemId/precaution', name: '出品の際の注意事項' },
  ResaleCreateConfirmation: {
    path: '/resale/create/:itemId/confirmation',
    name: 'リセール出品アイテムの確認',
  },
  ResaleCreateCompletion: { path: '/resale/create/:itemId/completion', name: 'リセール出品完了' },
  ResaleDetail: { path: '/resale/:resaleItemId', name: 'リセール出品詳細' },
  ResaleApplicationDetail: { path: '/resale/application/:itemId', name: 'リセール応募情報' },
  ResaleApplicationCreatePrecaution: {
    path: '/resale/application/:itemId/precaution',
    name: 'リセール応募注意事項',
  },
  ResaleApplicationCreate: { path: '/resale/application/:itemId/create', name: 'リセール応募' },
  ResaleApplicationCreateConfirmation: {
    path: '/resale/application/:itemId/confirmation',
    name: 'リセール応募確認',
  },
  ResaleApplicationCreateCompletion: {
    path: '/resale/application/:itemId/completion/:raffleId',
    name: 'リセール応募完了',
  },

  // Lotteries, pre-sales and resale raffles
  LotteryApplicationDetail: { path: '/lotteryApplications/:preSaleId', name: '抽選結果詳細' },
  LotteryApplicationDetailPaymentConfirmation: {
    path: '/lotteryApplications/:preSaleId/payment/confirmation',
    name: 'チケット代金のお支払い',
  },
  LotteryApplicationDetailCancelCompletion: {
    path: '/lotteryApplications/:preSaleId/cancelCompletion',
    name: '抽選キャンセル完了',
  },
  LotteryDetail: { path: '/preSales/:preSaleId/lottery', name: '先行販売詳細(抽選応募ページ)' },
  LotteryConfirmation: { path: '/preSales/:preSaleId/lottery/confirmation', name: '応募情報詳細' },
  LotteryCompletion: { path: '/preSales/:preSaleId/lottery/completion', name: '先行販売応募完了' },
  FirstComeFirstServedDetail: {
    path: '/preSales/:preSaleId/firstComeFirstServed',
    name: '販売情報詳細(先行販売ページ)',
  },
  FirstComeFirstServedConfirmation: {
    path: '/preSales/:preSaleId/firstComeFirstServed/confirmation',
    name: '購入情報詳細(先行販売ページ)',
  },
  FirstComeFirstServedComplete: {
    path: '/preSales/:preSaleId/:cartTransactionOrderId/completed',
    name: 'アイテム購入完了(先行販売)',
  },
  LotteryUserInfo: { path: '/preSales/:preSaleId/setting/lotteryUserInfo', name: 'お客様情報入力' },
  LotteryDeliveryInfo: { path: '/preSales/:preSaleId/setting/lotteryDeliveryInfo', name: '配送先住所入力' },
  ResaleRaffleDetail: { path: '/resale/:itemId/raffle/:raffleId', name: 'リセール応募詳細' },
  ResaleRaffleDetailCancelCompletion: {
    path: '/resale/:itemId/raffle/:raffleId/cancel/completion',
    name: 'リセール応募キャンセル完了',
  },
  ResaleRaffleRepaymentConfirmation: {
    path: '/resale/:itemId/raffle/:raffleId/payment/confirmation',
    name: 'リセールお支払い',
  },
  ResaleRaffleRepaymentCompletion: {
    path: '/resale/:itemId/raffle/:raffleId/payment/completion',
    name: 'リセールお支払い完了',
  },

  // Console
  ConsoleDashboard: { path: '/console/dashboard', name: 'ダッシュボード' },
  ConsoleItems: { path: '/console/items', name: 'アイテム一覧' },
  ConsoleItemDetail: { path: '/console/items/:itemId', name: 'アイテム詳細' },
  ConsoleItemInformation: { path: '/console/items/:itemId/information', name: 'アイテム情報' },
  ConsoleItemInformationLimitUser: { path: '/console/items/:itemId/purchaseUsers', name: '購入可能者一覧' },
  ConsoleItemCreate: { path: '/console/items/create/:resourceType', name: 'アイテム作成' },
  ConsoleItemEdit: { path: '/console/items/:itemId/edit', name: 'アイテム編集' },
  ConsoleItemOrders: { path: '/console/items/itemOrders', name: 'アイテム購入履歴' },
  ConsoleCollections: { path: '/console/collections', name: 'コレクション一覧' },
  ConsoleTavrineEvents: { path: '/console/events', name: 'イベント一覧' },
  ConsoleTavrineEventCreate: { path: '/console/events/create', name: 'イベント作成' },
  ConsoleTavrineEventEdit: { path: '/console/events/:eventId/edit', name: 'イベント編集' },
  ConsoleTavrineEventDetail: { path: '/console/events/:eventId', name: 'イベント詳細' },
  ConsoleQuantityManagements: {
    path: '/events/:eventId/collections/:collectionId/quantityManagement',
    name: '個数管理',
  },
  ConsoleTicketReceives: {
    path: '/console/events/:eventId/collections/:collectionId/ticketReceives/:type(history)?',
    name: '受け取り一覧',
  },
  ConsoleTicketReceiveDetail: {
    path: '/console/events/:eventId/collections/:collectionId/ticketReceives/:pickupUserId',
    name: '受け取り詳細',
  },
  ConsoleEventCollectionReceiveTimeEdit: {
    path: '/console/events/:eventId/collections/:collectionId/receiveTime/edit',
    name: 'コレクション受け取り時間編集',
  },
  ConsoleCollectionCreate: { path: '/console/collections/create', name: 'コレクション作成' },
  ConsoleCollectionEdit: { path: '/console/collections/:collectionId/edit', name: 'コレクション編集' },
  ConsoleCollectionDetail: { path: '/console/collections/:collectionId', name: 'コレクション詳細' },
  ConsoleMembership: { path: '/console/membership', name: 'メンバーシップ管理' },
  ConsoleMembershipDetail: { path: '/console/membershipPlan/:planId', name: 'メンバーシッププラン詳細' },
  ConsoleCampaigns: { path: '/console/campaigns', name: 'コンテスト一覧' },
  ConsoleCampaignDetail: { path: '/console/campaigns/:campaignId', name: 'コンテスト一覧' },
  ConsoleOfficialInformations: { path: '/console/officialInformations', name: '公式情報一覧' },
  ConsoleOfficialInformationCreate: { path: '/console/officialInformations/create', name: '公式情報作成' },
  ConsoleOfficialInformationEdit: {
    path: '/console/officialInformations/:officialInformationId/edit',
    name: '公式情報編集',
  },
  ConsolePostDetail: { path: '/console/posts/:postId', name: 'ポスト詳細' },
  ConsolePostCreate: { path: '/console/posts/create/:resourceType', name: 'ポスト作成' },
  ConsolePost: { path: '/console/posts', name: 'ポスト一覧' },
  ConsolePostCategories: { path: '/console/postCategories', name: 'ポストカテゴリの管理' },
  ConsoleUnpublishedPosts: { path: '/console/posts/unpublished', name: '未投稿ポスト一覧' },
  ConsolePostEdit: { path: '/console/posts/edit/:postId', name: 'ポスト編集' },
  ConsoleAccountSetting: { path: '/console/setting/account', name: 'アカウント設定' },
  ConsoleMyProfileEdit: { path: '/console/myProfile/edit', name: 'プロフィール設定' },
  ConsoleRevenue: { path: '/console/revenue', name: '収益管理' },
  ConsoleBankEdit: { path: '/console/setting/bank', name: '口座情報設定' },
  ConsoleBusinessEdit: { path: '/console/setting/business', name: 'ビジネス情報設定' },
  ConsoleMissions: { path: '/console/missions', name: '管理画面ミッション一覧' },
  ConsoleMissionCreate: { path: '/console/missions/create/:missionType', name: '管理画面ミッション作成' },
  ConsoleMissionEdit: { path: '/console/missions/:missionId/edit', name: 'ミッション編集' },
  ConsoleCryptocurrencyWallet: {
    path: '/console/setting/cryptcurrencyWallet',
    name: '仮想通貨ウォレット連携',
  },
  ConsoleLiveSetting: { path: '/console/live/setting', name: 'ライブ配信' },
  ConsoleLiveDetail: { path: '/console/live/:liveStreamId', name: 'ライブ配信' },
  ConsoleLiveFinish: { path: '/console/live/:liveStreamId/finish', name: 'ライブ配信' },
  ConsoleMembershipExplain: { path: '/console/membershipExplain', name: '月額メンバーシップ' },
  ConsoleMembershipCreate: { path: '/console/membershipCreate', name: '月額メンバーシップの開設' },
  ConsoleMembershipEdit: { path: '/console/membershipEdit/:planId', name: '月額メンバーシップの編集' },
  ConsoleOrders: { path: '/console/orders', name: '注文履歴' },
  ConsoleUsers: { path: '/console/users', name: '顧客情報' },
  ConsoleUserDetail: { path: '/console/user/:userId', name: '顧客情報詳細' },
  ConsoleUserOwnedItems: { path: '/console/user/:userId/ownedItems', name: 'ユーザー所有アイテム' },
  ConsoleUserOwnedItemDetail: {
    path: '/console/user/:userId/ownedItems/:itemId',
    name: 'ユーザー所有アイテム詳細',
  },
  ConsoleUserOrders: { path: '/console/users/:userId/orders', name: '顧客情報' },
  ConsoleOrderDetail: { path: '/console/orders/:orderId/users/:userId', name: '注文履歴' },
  ConsoleData: { path: '/console/data', name: 'データ分析' },
  ConsoleDeliveryManagement: { path: '/console/deliveries', name: '配送管理' },
  ConsoleCampaignBannerSetting: { path: '/console/banner/setting', name: 'バナー設定' },
  ConsolePreSaleCreate: {
    path: '/console/events/:eventId/preSale/create/:preSaleType',
    name: '先行販売作成',
  },
  ConsolePreSaleDetail: { path: '/console/preSale/:preSaleId', name: '先行販売詳細' },
  ConsolePreSaleEdit: { path: '/console/events/:eventId/preSale/:preSaleId/edit', name: '先行販売編集' },
  ConsoleLotteryManagementDetail: {
    path: '/console/preSales/:preSaleId/lotteryManagements/users/:userId',
    name: '抽選応募者管理',
  },
  ConsoleLotteryCsvUpload: {
    path: '/console/preSales/:preSaleId/lotteryManagements/csv',
    name: '当選者の一括登録',
  },
  ConsoleLotteryManagements: { path: '/console/preSales/:preSaleId/lotteryManagements', name: '当選者管理' },
} as const

export type RouteKey = keyof typeof organizationRoutes

export type RouteEntry = { path: string; name: string }

const artistPrefix = '/artists/:artistId'

const standaloneExceptions: Partial<Record<RouteKey, RouteEntry>> = {
  ArtistTop: { path: '/home', name: 'ホーム' },
  ArtistEvents: { path: '/artist-events', name: 'イベント' },
  NewStoreItems: organizationRoutes.NewStoreItems,
  ArtistThreadEdit: organizationRoutes.ArtistThreadEdit,
}

// With a single artist the artist's pages move to the top level.
export const standaloneRoutes = Object.fromEntries(
  Object.entries(organizationRoutes).map(([key, { path, name }]) => [
    key,
    standaloneExceptions[key as RouteKey] ?? { path: path.replace(artistPrefix, ''), name },
  ]),
) as Record<RouteKey, RouteEntry>
