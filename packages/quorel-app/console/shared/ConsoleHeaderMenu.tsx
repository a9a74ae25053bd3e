import Stack from '@mui/material/Stack'
import { Button, IconButton, Icons } from 'quorel-ui'
import { useState } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ConsoleSideMenu } from './ConsoleSideMenu'

export function ConsoleHeaderMenu() {
  const { t } = useTranslator('frame')
  const [open, setOpen] = useState(false)
  return (
    <Stack direction="row" sx={{ gap: 2, ml: -2 }}>
      <IconButton.Menu
        color="white"
        aria-label={t('more')}
        aria-haspopup="dialog"
        aria-expanded={open}
        onClick={() => setOpen(true)}
      />
      <IconButton.Notice color="white" aria-label={t('common:notification')} href={routes.Notifications} />
      <ConsoleSideMenu open={open} onClose={() => setOpen(false)} />
    </Stack>
  )
}

/** Leads to the artist's page as fans see it, or to `href` in a new window. */
export function ConsoleViewAppButton({ artistId = '', href }: { artistId?: string; href?: string }) {
  const { t } = useTranslator()
  return (
    <Button
      variant="text"
      href={href ?? generatePath(routes.ArtistTop, { artistId })}
      {...(href && { target: '_blank', rel: 'noopener' })}
      sx={{ flexShrink: 0, gap: 1, minWidth: 124, px: 3, mr: -3, color: 'white', typography: 'subtitle1' }}
    >
      <Icons.Window fontSize="small" sx={{ color: 'white' }} />
      {t(href ? 'viewTheApp' : 'consoleHome:viewTheApp')}
    </Button>
  )
}
