import type { ComponentType } from 'react'
import type { PageKey } from '../navigation/routeTable'
import type { landingPages } from './landingPages'

// One line a page, in the order of the route table.
export const pages = {
  Login: () => import('#/features/account/Login/LoginPage'),
  SignUp: () => import('#/features/account/SignUp/SignUpPage'),
  MailAuth: () => import('#/features/account/MailAuth/MailAuthPage'),
  PasswordReset: () => import('#/features/account/PasswordReset/PasswordResetPage'),
  PasswordResetSend: () => import('#/features/account/PasswordResetSend/PasswordResetSendPage'),
  QRcodeGetItem: () => import('#/features/codes/QRcodeGetItem/QRcodeGetItemPage'),
  QRcodeGetItemMulti: () => import('#/features/codes/QRcodeGetItemMulti/QRcodeGetItemMultiPage'),
  QRcodeGetGachaTicket: () => import('#/features/codes/QRcodeGetGachaTicket/QRcodeGetGachaTicketPage'),
  Tutorial: () => import('#/features/account/Tutorial/TutorialPage'),
  Zoravit: () => import('#/features/account/ShortLink/ShortLinkPage'),
  GlobalArtist: () => import('#/features/artists/GlobalArtist/GlobalArtistPage'),
  ArtistSearch: () => import('#/features/artists/ArtistSearch/ArtistSearchPage'),
  GlobalEvents: () => import('#/features/campaigns/GlobalEvents/GlobalEventsPage'),
  TavrineEvents: () => import('#/features/events/TavrineEvents/TavrineEventsPage'),
  TavrineEventDetail: () => import('#/features/events/TavrineEventDetail/TavrineEventDetailPage'),
  TavrineEventCollectionDetail: () =>
    import('#/features/events/TavrineEventCollectionDetail/TavrineEventCollectionDetailPage'),
  MyOwnedTicketsEventSelection: () =>
    import('#/features/pickup/MyOwnedTicketsEventSelection/MyOwnedTicketsEventSelectionPage'),
  MyOwnedTickets: () => import('#/features/pickup/MyOwnedTickets/MyOwnedTicketsPage'),
  MyOwnedTicketsHistory: () => import('#/features/pickup/MyOwnedTickets/MyOwnedTicketsHistoryPage'),
  MyOwnedTicketDetail: () => import('#/features/pickup/MyOwnedTicketDetail/MyOwnedTicketDetailPage'),
  GlobalCollections: () => import('#/features/items/GlobalCollections/GlobalCollectionsPage'),
  MyProfile: () => import('#/features/profile/MyProfile/MyProfilePage'),
  MyTickets: () => import('#/features/profile/MyTickets/MyTicketsPage'),
  CustomProfileEditWallPaper: () =>
    import('#/features/profile/CustomProfileEditWallPaper/CustomProfileEditWallPaperPage'),
  CustomProfileEditAvatar: () =>
    import('#/features/profile/CustomProfileEditAvatar/CustomProfileEditAvatarPage'),
  MyProfileEdit: () => import('#/features/profile/MyProfileEdit/MyProfileEditPage'),
  MyOwnedItems: () => import('#/features/items/MyOwnedItems/MyOwnedItemsPage'),
  MyRanking: () => import('#/features/profile/MyRanking/MyRankingPage'),
  UserProfile: () => import('#/features/users/UserProfile/UserProfilePage'),
  UserItemDetail: () => import('#/features/users/UserItemDetail/UserItemDetailPage'),
  Notifications: () => import('#/features/notifications/Notifications/NotificationsPage'),
  NotificationDetail: () => import('#/features/notifications/NotificationDetail/NotificationDetailPage'),
  OfficialInformation: () => import('#/features/notifications/OfficialInformation/OfficialInformationPage'),
  OfficialInformationDetail: () =>
    import('#/features/notifications/OfficialInformationDetail/OfficialInformationDetailPage'),
  Setting: () => import('#/features/settings/Setting/SettingPage'),
  MailRegister: () => import('#/features/account/MailRegister/MailRegisterPage'),
  EmailNotificationSettings: () =>
    import('#/features/settings/NotificationSettings/EmailNotificationSettingsPage'),
  PushNotificationSettings: () =>
    import('#/features/settings/NotificationSettings/PushNotificationSettingsPage'),
  AutoFollowSettings: () => import('#/features/settings/AutoFollowSettings/AutoFollowSettingsPage'),
  PaymentMethodSetting: () => import('#/features/payments/PaymentMethodSetting/PaymentMethodSettingPage'),
  PaymentDetail: () => import('#/features/payments/PaymentDetail/PaymentDetailPage'),
  DeliveryInfoSetting: () => import('#/features/settings/DeliveryInfoSetting/DeliveryInfoSettingPage'),
  PersonalInfoSettings: () => import('#/features/settings/PersonalInfoSettings/PersonalInfoSettingsPage'),
  StoreUserInfo: () => import('#/features/store/StoreUserInfo/StoreUserInfoPage'),
  StoreDeliveryInfo: () => import('#/features/store/StoreDeliveryInfo/StoreDeliveryInfoPage'),
  BankCreate: () => import('#/features/settings/BankCreate/BankCreatePage'),
  AccountSetting: () => import('#/features/settings/AccountSetting/AccountSettingPage'),
  PrivacySettings: () => import('#/features/settings/PrivacySettings/PrivacySettingsPage'),
  LanguageSetting: () => import('#/features/settings/LanguageSetting/LanguageSettingPage'),
  EmailSetting: () => import('#/features/settings/EmailSetting/EmailSettingPage'),
  PasswordSetting: () => import('#/features/settings/PasswordSetting/PasswordSettingPage'),
  Integrations: () => import('#/features/settings/Integrations/IntegrationsPage'),
  Deactivation: () => import('#/features/settings/Deactivation/DeactivationPage'),
  DeactivationConfirm: () => import('#/features/settings/DeactivationConfirm/DeactivationConfirmPage'),
  DeactivationCompletion: () =>
    import('#/features/settings/DeactivationCompletion/DeactivationCompletionPage'),
  Management: () => import('#/features/settings/Management/ManagementPage'),
  DeliveryManagement: () => import('#/features/deliveries/DeliveryManagement/DeliveryManagementPage'),
  MembershipManagement: () => import('#/features/memberships/MembershipManagement/MembershipManagementPage'),
  ItemOrders: () => import('#/features/items/ItemOrders/ItemOrdersPage'),
  ResaleManagement: () => import('#/features/resale/ResaleManagement/ResaleManagementPage'),
  SMSVerification: () => import('#/features/account/SMSVerification/SMSVerificationPage'),
  LotteryApplications: () => import('#/features/preSales/LotteryApplications/LotteryApplicationsPage'),
  Wallet: () => import('#/features/wallet/Wallet/WalletPage'),
  PointOrders: () => import('#/features/points/PointOrders/PointOrdersPage'),
  PrepaidPointCharge: () => import('#/features/points/PrepaidPointCharge/PrepaidPointChargePage'),
  GachaTicketPurchase: () => import('#/features/gacha/GachaTicketPurchase/GachaTicketPurchasePage'),
  TicketOrders: () => import('#/features/gacha/TicketOrders/TicketOrdersPage'),
  SignUpArtist: () => import('#/features/account/SignUpArtist/SignUpArtistPage'),
  ProfileInputArtist: () => import('#/features/account/ProfileInputArtist/ProfileInputArtistPage'),
  MailAuthArtist: () => import('#/features/account/MailAuthArtist/MailAuthArtistPage'),
  ArtistMembership: () => import('#/features/memberships/ArtistMembership/ArtistMembershipPage'),
  ArtistMembershipPurchaseProceed: () =>
    import('#/features/memberships/ArtistMembershipPurchaseProceed/ArtistMembershipPurchaseProceedPage'),
  ArtistMembershipPurchaseConfirmation: () =>
    import(
      '#/features/memberships/ArtistMembershipPurchaseConfirmation/ArtistMembershipPurchaseConfirmationPage'
    ),
  ArtistMembershipCompletion: () =>
    import('#/features/memberships/ArtistMembershipCompletion/ArtistMembershipCompletionPage'),
  ArtistMembershipPaymentEdit: () =>
    import('#/features/memberships/ArtistMembershipPaymentEdit/ArtistMembershipPaymentEditPage'),
  ArtistStore: () => import('#/features/store/ArtistStore/ArtistStorePage'),
  ArtistStoreItemDetail: () => import('#/features/store/ArtistStoreItemDetail/ArtistStoreItemDetailPage'),
  StoreItemPurchaseProceed: () =>
    import('#/features/checkout/StoreItemPurchaseProceed/StoreItemPurchaseProceedPage'),
  StoreItemPurchaseConfirmation: () =>
    import('#/features/checkout/StoreItemPurchaseConfirmation/StoreItemPurchaseConfirmationPage'),
  StorePurchaseOrders: () => import('#/features/checkout/StorePurchaseOrders/StorePurchaseOrdersPage'),
  StorePurchaseOrderDetail: () =>
    import('#/features/checkout/StorePurchaseOrderDetail/StorePurchaseOrderDetailPage'),
  PaymentStatuses: () => import('#/features/payments/PaymentStatuses/PaymentStatusesPage'),
  PaymentStatusDetail: () => import('#/features/payments/PaymentStatusDetail/PaymentStatusDetailPage'),
  StoreItemPurchaseComplete: () =>
    import('#/features/checkout/StoreItemPurchaseComplete/StoreItemPurchaseCompletePage'),
  StoreItemCompleteFree: () => import('#/features/store/StoreItemCompleteFree/StoreItemCompleteFreePage'),
  StoreRequestProvidableItemSearch: () =>
    import('#/features/store/StoreRequestProvidableItemSearch/StoreRequestProvidableItemSearchPage'),
  StoreCollectionsSelect: () => import('#/features/store/StoreCollectionsSelect/StoreCollectionsSelectPage'),
  StoreCollectionDetail: () => import('#/features/store/StoreCollectionDetail/StoreCollectionDetailPage'),
  ArtistGachas: () => import('#/features/artists/ArtistGachas/ArtistGachasPage'),
  ArtistGachaDetail: () => import('#/features/gacha/ArtistGachaDetail/ArtistGachaDetailPage'),
  ArtistGallery: () => import('#/features/artists/ArtistGallery/ArtistGalleryPage'),
  ArtistPosts: () => import('#/features/artists/ArtistPosts/ArtistPostsPage'),
  ArtistPostVideos: () => import('#/features/artists/ArtistPostVideos/ArtistPostVideosPage'),
  ArtistEvents: () => import('#/features/artists/ArtistEvents/ArtistEventsPage'),
  ArtistMissions: () => import('#/features/artists/ArtistMissions/ArtistMissionsPage'),
  ArtistCampaignDetail: () => import('#/features/campaigns/CampaignDetail/CampaignDetailPage'),
  ArtistRanking: () => import('#/features/artists/ArtistRanking/ArtistRankingPage'),
  ArtistOfficialInformation: () =>
    import('#/features/artists/ArtistOfficialInformation/ArtistOfficialInformationPage'),
  RecentViewedItems: () => import('#/features/store/RecentViewedItems/RecentViewedItemsPage'),
  NewStoreItems: () => import('#/features/store/NewStoreItems/NewStoreItemsPage'),
  RecommendCollections: () => import('#/features/store/RecommendCollections/RecommendCollectionsPage'),
  MissionDetail: () => import('#/features/missions/MissionDetail/MissionDetailPage'),
  MissionAccomplished: () => import('#/features/missions/MissionAccomplished/MissionAccomplishedPage'),
  ItemMissions: () => import('#/features/missions/ItemMissions/ItemMissionsPage'),
  StoreCartList: () => import('#/features/checkout/StoreCartList/StoreCartListPage'),
  StoreCartDetail: () => import('#/features/checkout/StoreCartDetail/StoreCartDetailPage'),
  PostDetail: () => import('#/features/community/PostDetail/PostDetailPage'),
  PostVideoDetailModal: () => import('#/features/community/PostVideoDetailModal/PostVideoDetailModalPage'),
  UserItemInformation: () => import('#/features/items/ItemInformation/ItemInformationPage'),
  OwnedItemNftItems: () => import('#/features/nft/OwnedItemNftItems/OwnedItemNftItemsPage'),
  OwnedItemNftItemDetail: () => import('#/features/nft/OwnedItemNftItemDetail/OwnedItemNftItemDetailPage'),
  CollectionDetail: () => import('#/features/items/CollectionDetail/CollectionDetailPage'),
  CollectionItemDetail: () => import('#/features/items/CollectionItemDetail/CollectionItemDetailPage'),
  SingleGachaResult: () => import('#/features/gacha/GachaResult/GachaResultPage'),
  GachaItemList: () => import('#/features/gacha/GachaItemList/GachaItemListPage'),
  OwnedItemDetail: () => import('#/features/items/OwnedItemDetail/OwnedItemDetailPage'),
  UserOwnedItems: () => import('#/features/users/UserOwnedItems/UserOwnedItemsPage'),
  TicketShareSelect: () => import('#/features/tickets/TicketShareSelect/TicketShareSelectPage'),
  TicketShareCopy: () => import('#/features/tickets/TicketShareCopy/TicketShareCopyPage'),
  TicketShareConfirm: () => import('#/features/tickets/TicketShareConfirm/TicketShareConfirmPage'),
  ArtistThreads: () => import('#/features/artists/ArtistThreads/ArtistThreadsPage'),
  ArtistThreadCreate: () => import('#/features/community/ThreadCreate/ThreadCreatePage'),
  ArtistThreadEdit: () => import('#/features/community/ThreadEdit/ThreadEditPage'),
  ArtistThreadDetail: () => import('#/features/community/ThreadDetail/ThreadDetailPage'),
  ReplyDetail: () => import('#/features/community/ReplyDetail/ReplyDetailPage'),
  ItemComment: () => import('#/features/community/ItemComment/ItemCommentPage'),
  ArtistTrade: () => import('#/features/artists/ArtistTrade/ArtistTradePage'),
  MyTrade: () => import('#/features/trades/MyTrade/MyTradePage'),
  MyTradeDetail: () => import('#/features/trades/MyTradeDetail/MyTradeDetailPage'),
  UserTradeDetail: () => import('#/features/trades/UserTradeDetail/UserTradeDetailPage'),
  SerialNumberSelect: () => import('#/features/trades/SerialNumberSelect/SerialNumberSelectPage'),
  LiveDetail: () => import('#/features/live/LiveDetail/LiveDetailPage'),
  ResaleCreate: () => import('#/features/resale/ResaleCreate/ResaleCreatePage'),
  ResaleCreatePrecaution: () => import('#/features/resale/ResaleCreatePrecaution/ResaleCreatePrecautionPage'),
  ResaleCreateConfirmation: () =>
    import('#/features/resale/ResaleCreateConfirmation/ResaleCreateConfirmationPage'),
  ResaleCreateCompletion: () => import('#/features/resale/ResaleCreateCompletion/ResaleCreateCompletionPage'),
  ResaleDetail: () => import('#/features/resale/ResaleDetail/ResaleDetailPage'),
  ResaleApplicationDetail: () =>
    import('#/features/resale/ResaleApplicationDetail/ResaleApplicationDetailPage'),
  ResaleApplicationCreatePrecaution: () =>
    import('#/features/resale/ResaleApplicationCreatePrecaution/ResaleApplicationCreatePrecautionPage'),
  ResaleApplicationCreate: () =>
    import('#/features/resale/ResaleApplicationCreate/ResaleApplicationCreatePage'),
  ResaleApplicationCreateConfirmation: () =>
    import('#/features/resale/ResaleApplicationCreateConfirmation/ResaleApplicationCreateConfirmationPage'),
  ResaleApplicationCreateCompletion: () =>
    import('#/features/resale/ResaleApplicationCreateCompletion/ResaleApplicationCreateCompletionPage'),
  LotteryApplicationDetail: () =>
    import('#/features/preSales/LotteryApplicationDetail/LotteryApplicationDetailPage'),
  LotteryApplicationDetailPaymentConfirmation: () =>
    import(
      '#/features/preSales/LotteryApplicationDetailPaymentConfirmation/LotteryApplicationDetailPaymentConfirmationPage'
    ),
  LotteryApplicationDetailCancelCompletion: () =>
    import(
      '#/features/preSales/LotteryApplicationDetailCancelCompletion/LotteryApplicationDetailCancelCompletionPage'
    ),
  LotteryDetail: () => import('#/features/preSales/LotteryDetail/LotteryDetailPage'),
  LotteryConfirmation: () => import('#/features/preSales/LotteryConfirmation/LotteryConfirmationPage'),
  LotteryCompletion: () => import('#/features/preSales/LotteryCompletion/LotteryCompletionPage'),
  FirstComeFirstServedDetail: () =>
    import('#/features/preSales/FirstComeFirstServedDetail/FirstComeFirstServedDetailPage'),
  FirstComeFirstServedConfirmation: () =>
    import('#/features/preSales/FirstComeFirstServedConfirmation/FirstComeFirstServedConfirmationPage'),
  FirstComeFirstServedComplete: () =>
    import('#/features/preSales/FirstComeFirstServedComplete/FirstComeFirstServedCompletePage'),
  LotteryUserInfo: () => import('#/features/preSales/LotteryUserInfo/LotteryUserInfoPage'),
  LotteryDeliveryInfo: () => import('#/features/preSales/LotteryDeliveryInfo/LotteryDeliveryInfoPage'),
  ResaleRaffleDetail: () => import('#/features/resale/ResaleRaffleDetail/ResaleRaffleDetailPage'),
  ResaleRaffleDetailCancelCompletion: () =>
    import('#/features/resale/ResaleRaffleDetailCancelCompletion/ResaleRaffleDetailCancelCompletionPage'),
  ResaleRaffleRepaymentConfirmation: () =>
    import('#/features/resale/ResaleRaffleRepaymentConfirmation/ResaleRaffleRepaymentConfirmationPage'),
  ResaleRaffleRepaymentCompletion: () =>
    import('#/features/resale/ResaleRaffleRepaymentCompletion/ResaleRaffleRepaymentCompletionPage'),
  ConsoleDashboard: () => import('#/console/home/ConsoleDashboard/ConsoleHomePage'),
  ConsoleItems: () => import('#/console/items/ConsoleItems/ConsoleItemsPage'),
  ConsoleItemDetail: () => import('#/console/items/ConsoleItemDetail/ConsoleItemDetailPage'),
  ConsoleItemInformation: () => import('#/console/items/ConsoleItemInformation/ConsoleItemInformationPage'),
  ConsoleItemInformationLimitUser: () =>
    import('#/console/items/ConsoleItemInformationLimitUser/ConsoleItemInformationLimitUserPage'),
  ConsoleItemCreate: () => import('#/console/items/ConsoleItemCreate/ConsoleItemCreatePage'),
  ConsoleItemEdit: () => import('#/console/items/ConsoleItemEdit/ConsoleItemEditPage'),
  ConsoleItemOrders: () => import('#/console/items/ConsoleItemOrders/ConsoleItemOrdersPage'),
  ConsoleCollections: () => import('#/console/collections/ConsoleCollections/ConsoleCollectionsPage'),
  ConsoleTavrineEvents: () => import('#/console/events/ConsoleTavrineEvents/ConsoleTavrineEventsPage'),
  ConsoleTavrineEventCreate: () =>
    import('#/console/events/ConsoleTavrineEventCreate/ConsoleTavrineEventCreatePage'),
  ConsoleTavrineEventEdit: () =>
    import('#/console/events/ConsoleTavrineEventEdit/ConsoleTavrineEventEditPage'),
  ConsoleTavrineEventDetail: () =>
    import('#/console/events/ConsoleTavrineEventDetail/ConsoleTavrineEventDetailPage'),
  ConsoleQuantityManagements: () =>
    import('#/console/events/ConsoleQuantityManagements/ConsoleQuantityManagementsPage'),
  ConsoleTicketReceives: () => import('#/console/events/ConsoleTicketReceives/ConsoleTicketReceivesPage'),
  ConsoleTicketReceiveDetail: () =>
    import('#/console/events/ConsoleTicketReceiveDetail/ConsoleTicketReceiveDetailPage'),
  ConsoleEventCollectionReceiveTimeEdit: () =>
    import(
      '#/console/events/ConsoleEventCollectionReceiveTimeEdit/ConsoleEventCollectionReceiveTimeEditPage'
    ),
  ConsoleCollectionCreate: () =>
    import('#/console/collections/ConsoleCollectionCreate/ConsoleCollectionCreatePage'),
  ConsoleCollectionEdit: () =>
    import('#/console/collections/ConsoleCollectionEdit/ConsoleCollectionEditPage'),
  ConsoleCollectionDetail: () =>
    import('#/console/collections/ConsoleCollectionDetail/ConsoleCollectionDetailPage'),
  ConsoleMembership: () => import('#/console/memberships/ConsoleMembership/ConsoleMembershipPage'),
  ConsoleMembershipDetail: () =>
    import('#/console/memberships/ConsoleMembershipDetail/ConsoleMembershipDetailPage'),
  ConsoleCampaigns: () => import('#/console/campaigns/ConsoleCampaigns/ConsoleCampaignsPage'),
  ConsoleCampaignDetail: () => import('#/console/campaigns/ConsoleCampaignDetail/ConsoleCampaignDetailPage'),
  ConsoleOfficialInformations: () =>
    import('#/console/notices/ConsoleOfficialInformations/ConsoleOfficialInformationsPage'),
  ConsoleOfficialInformationCreate: () =>
    import('#/console/notices/ConsoleOfficialInformationCreate/ConsoleOfficialInformationCreatePage'),
  ConsoleOfficialInformationEdit: () =>
    import('#/console/notices/ConsoleOfficialInformationEdit/ConsoleOfficialInformationEditPage'),
  ConsoleAccountSetting: () => import('#/console/settings/ConsoleAccountSetting/ConsoleAccountSettingPage'),
  ConsolePostDetail: () => import('#/console/posts/ConsolePostDetail/ConsolePostDetailPage'),
  ConsolePostCreate: () => import('#/console/posts/ConsolePostCreate/ConsolePostCreatePage'),
  ConsolePost: () => import('#/console/posts/ConsolePost/ConsolePostPage'),
  ConsolePostCategories: () => import('#/console/posts/ConsolePostCategories/ConsolePostCategoriesPage'),
  ConsoleUnpublishedPosts: () =>
    import('#/console/posts/ConsoleUnpublishedPosts/ConsoleUnpublishedPostsPage'),
  ConsolePostEdit: () => import('#/console/posts/ConsolePostEdit/ConsolePostEditPage'),
  ConsoleMyProfileEdit: () => import('#/console/settings/ConsoleMyProfileEdit/ConsoleMyProfileEditPage'),
  ConsoleRevenue: () => import('#/console/revenue/ConsoleRevenue/ConsoleRevenuePage'),
  ConsoleBankEdit: () => import('#/console/settings/ConsoleBankEdit/ConsoleBankEditPage'),
  ConsoleBusinessEdit: () => import('#/console/settings/ConsoleBusinessEdit/ConsoleBusinessEditPage'),
  ConsoleMissions: () => import('#/console/missions/ConsoleMissions/ConsoleMissionsPage'),
  ConsoleMissionCreate: () => import('#/console/missions/ConsoleMissionCreate/ConsoleMissionCreatePage'),
  ConsoleMissionEdit: () => import('#/console/missions/ConsoleMissionEdit/ConsoleMissionEditPage'),
  ConsoleCryptocurrencyWallet: () =>
    import('#/console/settings/ConsoleCryptocurrencyWallet/ConsoleCryptocurrencyWalletPage'),
  ConsoleLiveSetting: () => import('#/console/live/ConsoleLiveSetting/ConsoleLiveSettingPage'),
  ConsoleLiveDetail: () => import('#/console/live/ConsoleLiveDetail/ConsoleLiveDetailPage'),
  ConsoleLiveFinish: () => import('#/console/live/ConsoleLiveFinish/ConsoleLiveFinishPage'),
  ConsoleMembershipExplain: () =>
    import('#/console/memberships/ConsoleMembershipExplain/ConsoleMembershipExplainPage'),
  ConsoleMembershipCreate: () =>
    import('#/console/memberships/ConsoleMembershipCreate/ConsoleMembershipCreatePage'),
  ConsoleMembershipEdit: () =>
    import('#/console/memberships/ConsoleMembershipEdit/ConsoleMembershipEditPage'),
  ConsoleOrders: () => import('#/console/orders/ConsoleOrders/ConsoleOrdersPage'),
  ConsoleUsers: () => import('#/console/customers/ConsoleUsers/ConsoleUsersPage'),
  ConsoleUserDetail: () => import('#/console/customers/ConsoleUserDetail/ConsoleUserDetailPage'),
  ConsoleUserOwnedItems: () => import('#/console/customers/ConsoleUserOwnedItems/ConsoleUserOwnedItemsPage'),
  ConsoleUserOwnedItemDetail: () =>
    import('#/console/customers/ConsoleUserOwnedItemDetail/ConsoleUserOwnedItemDetailPage'),
  ConsoleUserOrders: () => import('#/console/customers/ConsoleUserOrders/ConsoleUserOrdersPage'),
  ConsoleOrderDetail: () => import('#/console/orders/ConsoleOrderDetail/ConsoleOrderDetailPage'),
  ConsoleData: () => import('#/console/revenue/ConsoleData/ConsoleDataPage'),
  ConsoleDeliveryManagement: () =>
    import('#/console/deliveries/ConsoleDeliveryManagement/ConsoleDeliveryManagementPage'),
  ConsoleCampaignBannerSetting: () =>
    import('#/console/campaigns/ConsoleCampaignBannerSetting/ConsoleCampaignBannerSettingPage'),
  ConsolePreSaleCreate: () => import('#/console/preSales/ConsolePreSaleCreate/ConsolePreSaleCreatePage'),
  ConsolePreSaleDetail: () => import('#/console/preSales/ConsolePreSaleDetail/ConsolePreSaleDetailPage'),
  ConsolePreSaleEdit: () => import('#/console/preSales/ConsolePreSaleEdit/ConsolePreSaleEditPage'),
  ConsoleLotteryManagementDetail: () =>
    import('#/console/preSales/ConsoleLotteryManagementDetail/ConsoleLotteryManagementDetailPage'),
  ConsoleLotteryCsvUpload: () =>
    import('#/console/preSales/ConsoleLotteryCsvUpload/ConsoleLotteryCsvUploadPage'),
  ConsoleLotteryManagements: () =>
    import('#/console/preSales/ConsoleLotteryManagements/ConsoleLotteryManagementsPage'),
} satisfies Record<Exclude<PageKey, keyof typeof landingPages>, () => Promise<{ default: ComponentType }>>
