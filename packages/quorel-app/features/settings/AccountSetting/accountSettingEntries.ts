import type { TextKeys } from '#/i18n/textKeys.generated'
import { type RuntimeConfig, runtimeConfig } from '#/shell/config/runtimeConfig'
import { isTwitterIntegrationHidden } from '#/shell/config/tenantTraits'
import { withoutHidden } from '#/shell/data/entries'
import { generatePath, routes } from '#/shell/navigation/routes'

interface AccountSettingEntry {
  title: TextKeys['accountSettings']
  href: string
  hidden?: boolean
}

export const accountSettingEntries = ({
  modules,
  platform,
  applicationKey,
}: Pick<RuntimeConfig, 'modules' | 'platform' | 'applicationKey'> = runtimeConfig) =>
  withoutHidden<AccountSettingEntry>([
    { title: 'emailAddressSetting', href: generatePath(routes.EmailSetting) },
    { title: 'passwordSetting', href: generatePath(routes.PasswordSetting) },
    { title: 'personalInfoSetting', href: generatePath(routes.PersonalInfoSettings) },
    { title: 'deliveryAddressSetting', href: generatePath(routes.DeliveryInfoSetting) },
    { title: 'bankCreate', href: generatePath(routes.BankCreate), hidden: !modules.resale },
    {
      title: 'integration',
      href: generatePath(routes.Integrations),
      hidden: !platform.includes('web') || isTwitterIntegrationHidden(applicationKey),
    },
    { title: 'deactivation', href: generatePath(routes.Deactivation) },
  ])
