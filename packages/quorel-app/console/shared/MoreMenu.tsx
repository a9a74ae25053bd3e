import { IconButton } from 'quorel-ui'
import { type MenuEntry, PopupMenu } from '#/components/menus/PopupMenu'
import { useTranslator } from '#/i18n/useTranslator'

const headerLook = { color: 'white', sx: { mr: -2 } }

/** The three dots beside a heading, or in white those of the header, with their menu. */
export function MoreMenu({ entries, inHeader }: { entries: readonly MenuEntry[]; inHeader?: boolean }) {
  const { t } = useTranslator('frame')
  return (
    <PopupMenu entries={entries}>
      {(opener) => <IconButton.More {...opener} {...(inHeader && headerLook)} aria-label={t('more')} />}
    </PopupMenu>
  )
}
