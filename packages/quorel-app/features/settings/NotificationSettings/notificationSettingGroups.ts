import type { ArtistNotificationType } from '#/api/enumerations/artists'
import type { NotificationChannel, NotificationType } from '#/api/enumerations/users'
import type { ArtistSettingFragment } from '#/api/fragments/artists.generated'
import type { UserSettingFragment } from '#/api/fragments/users.generated'
import type { TextKeys } from '#/i18n/textKeys.generated'
import type { RuntimeConfig } from '#/shell/config/runtimeConfig'

type Label = TextKeys['emailNotificationSettings'] & TextKeys['pushNotificationSettings']
type Modules = RuntimeConfig['modules']

export type NotificationSwitch = { label: Label } & (
  | { owner: 'user'; type: NotificationType }
  | { owner: 'artist'; type: ArtistNotificationType }
)

const user = (label: Label, type: NotificationType): NotificationSwitch => ({ label, owner: 'user', type })
const artist = (label: Label, type: ArtistNotificationType): NotificationSwitch => ({
  label,
  owner: 'artist',
  type,
})

const notificationSettingGroups: { label: Label; module?: keyof Modules; rows: NotificationSwitch[] }[] = [
  {
    label: 'postLabel',
    rows: [
      user('newPost', 'post_newPost'),
      user('replyComment', 'post_replyPost'),
      artist('artistReplyPost', 'post_replyPost'),
    ],
  },
  {
    label: 'missionLabel',
    rows: [
      user('newMission', 'mission_newMission'),
      user('replyCommentMission', 'mission_replyCommentMission'),
    ],
  },
  {
    label: 'campaignLabel',
    module: 'campaign',
    rows: [user('newCampaign', 'campaign_startCampaign'), user('endCampaign', 'campaign_endCampaign')],
  },
  {
    label: 'threadLabel',
    module: 'thread',
    rows: [
      user('commentCreationThread', 'threadChannel_commentThread'),
      user('replyCommentThread', 'threadChannel_replyCommentThread'),
      artist('newThread', 'artistThreadChannel_newThread'),
    ],
  },
  { label: 'gachaLabel', module: 'gacha', rows: [user('announce', 'gacha_upcomingExpiry')] },
  {
    label: 'tradeLabel',
    module: 'trade',
    rows: [
      user('receiveTrade', 'trade_requestTrade'),
      user('commentTrade', 'trade_commentTrade'),
      user('agreedTrade', 'trade_agreedTrade'),
      user('declinedTrade', 'trade_declinedTrade'),
    ],
  },
  { label: 'membershipLabel', rows: [artist('membership', 'membership_subscribe')] },
  {
    label: 'liveStreamLabel',
    module: 'liveStream',
    rows: [user('startLiveStream', 'liveStream_startLiveStream')],
  },
  { label: 'announce', rows: [user('announcementOfficial', 'announcement_official')] },
]

export const shownGroups = (modules: Partial<Modules>, isArtist: boolean) =>
  notificationSettingGroups
    .filter(({ module }) => !module || modules[module])
    .map(({ label, rows }) => ({ label, rows: rows.filter(({ owner }) => isArtist || owner === 'user') }))
    .filter(({ rows }) => rows.length)

type Leaves = Record<string, Record<string, Record<NotificationChannel, boolean | null> | null> | null>
type Owner = UserSettingFragment | ArtistSettingFragment

/** A type names its place in the settings. What the service leaves out is off; without the owner nothing is known. */
export function storedFlag(owner: Owner | null | undefined, type: string, channel: NotificationChannel) {
  if (!owner) return undefined
  const [group = '', member = ''] = type.split('_')
  return !!(owner.settings?.notifications as Leaves | null)?.[group]?.[member]?.[channel]
}
