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
  /** An empty line, so that nothing below it moves when it becomes known whether there is such an entry. */
  isHeld?: boolean
}

export function consoleAccountEntries(
  {
    paymentType,
    isBoundWithSNS,
    holdsPayouts,
  }: {
    paymentType?: ArtistPaymentType | null
    isBoundWithSNS: boolean
    /** The page has opened before it was known whether there are payouts. */
    holdsPayouts?: boolean
  },
  {
    modules,
    platform,
    applicationKey,
  }: Pick<RuntimeConfig, 'modules' | 'platform' | 'applicationKey'> = runtimeConfig,
) {
  const hasPayouts = paymentType === ArtistPaymentType.Connect
  const ofPayouts = { hidden: !hasPayouts && !holdsPayouts, isHeld: !hasPayouts }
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
    { title: 'accountInformationSetting', href: routes.ConsoleBankEdit, ...ofPayouts },
    { title: 'businessInformationSetting', href: routes.ConsoleBusinessEdit, ...ofPayouts },
    {
      title: 'cryptoWalletSetting',
      href: routes.ConsoleCryptocurrencyWallet,
      hidden: !modules.nft,
    },
    { title: 'inquiry' },
  ])
}
