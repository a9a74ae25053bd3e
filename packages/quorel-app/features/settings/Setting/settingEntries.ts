import { Icons } from 'quorel-ui'
import type { SettingRowProps } from '#/components/menus/SettingRow'
import type { TextKeys } from '#/i18n/textKeys.generated'
import { type RuntimeConfig, runtimeConfig } from '#/shell/config/runtimeConfig'
import { withoutHidden } from '#/shell/data/entries'
import { currentPlatform, type Platform } from '#/shell/device/platform'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'
import { generatePath, routes } from '#/shell/navigation/routes'

interface SettingEntry {
  title: TextKeys['settings']
  Icon: SettingRowProps['Icon']
  hidden?: boolean
  /** None opens the chat with the support. */
  link?: Pick<SettingRowProps, 'href' | 'target' | 'rel' | 'onClick'>
}

export const settingEntries = (
  platform: Platform = currentPlatform(),
  { applicationType }: Pick<RuntimeConfig, 'applicationType'> = runtimeConfig,
) =>
  withoutHidden<SettingEntry>([
    { title: 'accountSetting', Icon: Icons.User, link: { href: generatePath(routes.AccountSetting) } },
    {
      title: 'paymentMethod',
      Icon: Icons.Wallet,
      link: { href: generatePath(routes.PaymentDetail) },
      hidden: platform !== 'web',
    },
    {
      title: 'pushNotification',
      Icon: Icons.Notice,
      link: { href: generatePath(routes.PushNotificationSettings) },
      hidden: platform === 'web',
    },
    {
      title: 'emailNotification',
      Icon: Icons.Mail,
      link: { href: generatePath(routes.EmailNotificationSettings) },
    },
    {
      title: 'autoFollowSettings',
      Icon: Icons.Group,
      link: { href: generatePath(routes.AutoFollowSettings) },
      hidden: applicationType === 'standalone',
    },
    { title: 'privacySettings', Icon: Icons.Key, link: { href: generatePath(routes.PrivacySettings) } },
    { title: 'languageSetting', Icon: Icons.Language, link: { href: generatePath(routes.LanguageSetting) } },
    { title: 'guideUser', Icon: Icons.Help, link: linkTo(helpPageUrl('appHelp')) },
    { title: 'inquiry', Icon: Icons.Inquiry },
  ])
