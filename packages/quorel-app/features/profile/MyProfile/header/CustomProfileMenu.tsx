import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Divider, IconButton, InfoModal, MenuDrawer, MenuListItem } from 'quorel-ui'
import { useState } from 'react'
import { CancelRow } from '#/components/menus/CancelRow'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

const pickers = [
  { title: 'changeBackground', help: 'changeBackgroundDesc', route: routes.CustomProfileEditWallPaper },
  { title: 'changeAvatar', help: 'changeAvatarDesc', route: routes.CustomProfileEditAvatar },
] as const

const row = { minHeight: { xs: 52, md: 52 } }

/** The header's settings button, with the way to both pickers and their help. */
export function CustomProfileMenu() {
  const { t } = useTranslator('myProfile')
  const [open, setOpen] = useState(false)
  const [showsHelp, setShowsHelp] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <IconButton.Setting
        size="small"
        bgcolor="grey.50"
        color="grey.600"
        aria-label={t('customProfileEdit')}
        aria-haspopup="dialog"
        onClick={() => setOpen(true)}
      />
      <MenuDrawer open={open} onClose={close} slotProps={{ paper: { 'aria-label': t('customProfileEdit') } }}>
        <Typography variant="h5" component="h2" align="center" sx={{ py: 4, px: '56px' }}>
          {t('customProfileEdit')}
        </Typography>
        <IconButton.Help
          color="primary.main"
          aria-label={t('frame:help')}
          onClick={() => setShowsHelp(true)}
          sx={{ position: 'absolute', top: 12, right: 16 }}
        />
        <Divider />
        {pickers.map(({ title, route }) => (
          <MenuListItem key={title} title={t(title)} href={generatePath(route)} sx={row} />
        ))}
        <CancelRow title={t('cancel')} onClick={close} sx={row} />
      </MenuDrawer>
      <InfoModal
        type="help"
        open={showsHelp}
        onClose={() => setShowsHelp(false)}
        title={t('customProfileHelpTitle')}
        content={
          <Stack spacing={4}>
            {pickers.map(({ title, help }) => (
              <div key={title}>
                <Typography variant="subtitle1" component="h3">
                  {t(title)}
                </Typography>
                <Typography variant="caption" component="p">
                  {t(help)}
                </Typography>
              </div>
            ))}
          </Stack>
        }
      />
    </>
  )
}
