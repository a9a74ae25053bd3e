import { Icons } from 'quorel-ui'
import type { MenuEntry } from '#/components/menus/PopupMenu'
import { toAddress } from '#/components/sharing/appAddresses'
import { copyText } from '#/components/sharing/clipboard'
import { useTranslator } from '#/i18n/useTranslator'
import { openLink } from '#/shell/navigation/openLink'

interface PublicLinkOptions {
  /** Those of the store unless given. */
  texts?: { copy: string; copied: string; open: string }
  /** Opens a window of its own, or on a phone the browser above the application. */
  outside?: boolean
}

/** The two menu entries that copy and open the page on which fans find a thing. */
export function usePublicLink(
  path: string,
  { texts, outside }: PublicLinkOptions = {},
): [MenuEntry, MenuEntry] {
  const { t } = useTranslator('consoleItems')
  return [
    {
      label: texts?.copy ?? t('copyURLLabel'),
      onClick: () => copyText(toAddress(path), texts?.copied ?? t('copyURLSuccess')),
    },
    {
      label: texts?.open ?? t('openStoreLabel'),
      icon: <Icons.Window fontSize="small" />,
      onClick: () => openLink(outside ? toAddress(path) : path),
    },
  ]
}
