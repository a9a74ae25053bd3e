import { IconButton } from 'quorel-ui'
import { useState } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { onDemand } from '../page'
import { LowerParts } from './LowerParts'
import type { useTabViewer } from './useTabViewer'

const SideMenu = onDemand(async () => ({ default: (await import('../menus/SideMenu')).SideMenu }))

/** What the hooks of all tabs know of who is looking; the side menu shows it. */
export type TabViewer = ReturnType<typeof useTabViewer>

/** The avatar button at the left of a tab's header, with the side menu that it opens. */
export function SideMenuButton({ viewer, badge }: { viewer: TabViewer; badge?: boolean }) {
  const { t } = useTranslator('frame')
  const [open, setOpen] = useState(false)
  const { user, isArtist, followArtists, memberArtists } = viewer
  return (
    <>
      <IconButton.AvatarNoImage
        bgcolor="grey.50"
        badge={badge}
        aria-label={t('more')}
        aria-haspopup="dialog"
        aria-expanded={open}
        onClick={() => setOpen(!open)}
        sx={{ width: 44, height: 44 }}
      />
      <LowerParts>
        <SideMenu
          {...{ open, user, isArtist, followArtists, memberArtists }}
          onClose={() => setOpen(false)}
        />
      </LowerParts>
    </>
  )
}
