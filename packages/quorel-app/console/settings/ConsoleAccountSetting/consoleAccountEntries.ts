import { ArtistPaymentType } from '#/api/enumerations/artists'
import type { TextKeys } from '#/i18n/textKeys.generated'
import { type RuntimeConfig, runtimeConfig } from '#/shell/config/runtimeConfig'
import { isConsoleIntegrationsEntryHidden } from '#/shell/config/tenantTraits'
import { withoutHidden } from '#/shell/data/entries'
import { generatePath, routes } from '#/shell/navigation/routes'

interface ConsoleAccountEntry {
  title: TextKeys['consoleAccountSetting']
  /** An entry without one opens the support chat. */
  href?: string
  leavesConsole?: boolean
  hidden?: boolean
}

export function consoleAccountEntries(
  {
    paymentType,
    isBoundWithSNS,
    isAwaited,
  }: {
    paymentType?: ArtistPaymentType | null
    isBoundWithSNS: boolean
    /** What stands below the entries of payouts waits for them, or they would push it away. */
    isAwaited?: boolean
  },
  {
    modules,
    platform,
    applicationKey,
  }: Pick<RuntimeConfig, 'modules' | 'platform' | 'applicationKey'> = runtimeConfig,
) {
  const hasPayouts = paymentType === ArtistPaymentType.Connect
  return withoutHidden<ConsoleAccountEntry>([
    { title: 'emailAddressSetting', href: generatePath(routes.EmailSetting), leavesConsole: true },
    {
      title: 'passwordSetting',
      href: generatePath(routes.PasswordSetting),
      leavesConsole: true,
      hidden: isBoundWithSNS,
    },
    {
      title: 'integrations',
      href: generatePath(routes.Integrations),
      leavesConsole: true,
      hidden: !platform.includes('web') || isConsoleIntegrationsEntryHidden(applicationKey),
    },
    { title: 'profileSetting', href: routes.ConsoleMyProfileEdit },
    { title: 'accountInformationSetting', href: routes.ConsoleBankEdit, hidden: !hasPayouts },
    { title: 'businessInformationSetting', href: routes.ConsoleBusinessEdit, hidden: !hasPayouts },
    {
      title: 'cryptoWalletSetting',
      href: routes.ConsoleCryptocurrencyWallet,
      hidden: isAwaited || !modules.nft,
    },
    { title: 'inquiry', hidden: isAwaited },
  ])
}
