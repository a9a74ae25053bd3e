import { runtimeConfig } from './runtimeConfig'

const isTenant =
  (...keys: string[]) =>
  (applicationKey: string = runtimeConfig.applicationKey) =>
    keys.includes(applicationKey)

export const isTwitterIntegrationHidden = isTenant(
  'varno',
  'wub',
  'morvestila',
  'tessivar',
  'plindaroque',
  'somvre',
  'qarbe',
  'dostelan',
)
export const isItemInfoButtonHidden = isTenant('vutra')
export const isOwnerListShownToHolders = isTenant('vutra')
export const isIssuedNumberHidden = isTenant('vutra')
export const isDeliverySerialAlwaysShown = isTenant('vutra')
export const opensOnAppliedDeliveries = isTenant('calvorin')
export const isLotteryCancelHidden = isTenant('calvorin')
export const isGachaStockCountHidden = isTenant('somvre', 'dostelan', 'qarbe', 'vutra')
export const isSkuRemainingShownInItemEdit = isTenant('brenquist')
export const isKatakanaFullNameRequired = isTenant('brenquist')
export const isTutorialSkipHidden = isTenant('brenquist')
export const isItemActionBarHidden = isTenant('brenquist')
export const isItemAttributeRowHidden = isTenant('brenquist')
export const isArtistHeaderGradientHidden = isTenant('harrowdune', 'brenquist')
export const isSocialSignInHidden = isTenant('varno')
export const isConsoleIntegrationsEntryHidden = isTenant('varno')
export const isPostingToTwitterHidden = isTenant('varno')
export const isTopImageFadeHidden = isTenant('quenbrook')
export const isMembershipBenefitHidden = isTenant('plindaroque')
export const isMembershipNamedAfterApp = isTenant('plindaroque')
export const isSoldAsPlatformAppOnIos = isTenant('tamsk', 'velmastrone')
export const isArtistNewPostsHidden = isTenant('mebo', 'standalone_stg')
export const isHomeOfArtistsHidden = isTenant('calvorin')
export const isHomeFeedHidden = isTenant('calvorin')
export const isHomeEventsButtonHidden = isTenant('somvre')
export const isAffiliateTagShown = isTenant('quorel')
export const areConsoleTipsShown = isTenant('quorel', 'pelmaro', 'demo')
export const selectsSerialsInSecondaryColor = isTenant('lostrevain')
export const isArtistSignUpOffered = isTenant('quorel', 'pelmaro')

export const areStepMissionsShown = () =>
  runtimeConfig.applicationKey === 'varno' || runtimeConfig.environment !== 'production'

const broadcasterIds = (import.meta.env.QUOREL_BROADCASTER_IDS ?? '').split(',')

// The platform operator's own tenant broadcasts from a few accounts alone.
export function canBroadcastLive(
  userId?: string | null,
  { modules, applicationKey, environment } = runtimeConfig,
  allowedIds = broadcasterIds,
) {
  if (!modules.liveStream) return false
  if (applicationKey !== 'quorel') return true
  if (!userId) return false
  return environment !== 'production' || allowedIds.includes(userId)
}

type Reply = { node: { responder: { id: string } | null } | Record<PropertyKey, never> | null } | null

export function filterExcludedAccountReplies<
  Edge extends Reply,
  Post extends { replies: { edges: readonly Edge[] | null } | null },
>(post: Post, excludedId = import.meta.env.QUOREL_EXCLUDED_ACCOUNT_ID): Post {
  if (!post.replies) return post
  const edges = post.replies.edges?.filter((edge) => !excludedId || edge?.node?.responder?.id !== excludedId)
  return { ...post, replies: { ...post.replies, edges } }
}
