import { useQuery } from '@apollo/client/react'
import { Browser } from '@capacitor/browser'
import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, IconButton, InformationModal, MenuListItem } from 'quorel-ui'
import { useState } from 'react'
import { styleMixins } from '#/components/layout/styleMixins'
import { PopupMenu } from '#/components/menus/PopupMenu'
import { MenuDot, MenuShortcut, SideDrawer } from '#/components/menus/SideDrawer'
import { toAddress } from '#/components/sharing/appAddresses'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { isNativeApp } from '#/shell/device/platform'
import { routes } from '#/shell/navigation/routes'
import { useCurrentUser } from '#/shell/session/session'
import { ConsoleMenuArtistDocument } from './ConsoleSideMenu.generated'
import { consoleEarningsEntries, consoleMenuGridEntries } from './consoleMenuEntries'
import { useConsoleArtistId } from './useConsoleArtistId'

type Closing = { onClose: () => void }

export const ConsoleSideMenu = ({ open = false, onClose }: Closing & { open?: boolean }) => (
  <SideDrawer open={open} onClose={onClose} width={292}>
    <Profile />
    <Areas onClose={onClose} />
    <Earnings onClose={onClose} />
  </SideDrawer>
)

function Profile() {
  const { t } = useTranslator('artistSideMenu')
  const { user } = useCurrentUser()
  return (
    <Stack direction="row" sx={{ alignItems: 'center', gap: 3, px: 5, py: 3 }}>
      <Avatar src={user?.avatarUrl || undefined} alt="" sx={{ width: 36, height: 36 }} />
      <Typography variant="h6" component="p" sx={{ flex: 1, ...styleMixins.lineCamp(1) }}>
        {user?.displayName}
      </Typography>
      <PopupMenu
        entries={[
          { label: t('consoleMyProfileEdit'), href: routes.ConsoleMyProfileEdit },
          { label: t('consoleCampaignBannerSetting'), href: routes.ConsoleCampaignBannerSetting },
        ]}
      >
        {(opener) => (
          <IconButton.Pencil
            {...opener}
            size="small"
            color="grey.700"
            bgcolor="grey.50"
            aria-label={t('frame:edit')}
          />
        )}
      </PopupMenu>
    </Stack>
  )
}

function Areas({ onClose }: Closing) {
  const { t } = useTranslator('artistSideMenu')
  const { showError } = useMessage()
  const entries = consoleMenuGridEntries(useConsoleArtistId())
  const [browserPath, setBrowserPath] = useState<string>()
  const closeDialog = () => setBrowserPath(undefined)
  const openBrowser = () =>
    browserPath && Browser.open({ url: toAddress(browserPath) }).then(closeDialog, showError)
  return (
    <Box
      sx={{
        display: 'grid',
        gridTemplateColumns: 'repeat(4, 1fr)',
        rowGap: 3,
        columnGap: 1,
        px: 3,
        py: 2,
        '& .MuiButtonBase-root': { gap: 2 },
        '& .MuiSvgIcon-root': { color: 'grey.700' },
        '& .MuiTypography-root': { color: 'text.secondary' },
      }}
    >
      {entries.map(({ title, Icon, href, needsBrowser }) => (
        <MenuShortcut
          key={title}
          title={t(title)}
          Icon={Icon}
          {...(needsBrowser && isNativeApp()
            ? { onClick: () => setBrowserPath(href) }
            : { href, onClick: onClose })}
        />
      ))}
      <InformationModal
        open={!!browserPath}
        onClose={closeDialog}
        title={t('inNativeLiveStreamModalTitle')}
        content={t('inNativeLiveStreamModalContent')}
        cancelText={t('close')}
        innerSx={{ whiteSpace: 'pre-line' }}
        buttons={
          <Button size="large" fullWidth onClick={openBrowser}>
            {t('openBrowser')}
          </Button>
        }
      />
    </Box>
  )
}

function Earnings({ onClose }: Closing) {
  const { t } = useTranslator('artistSideMenu')
  const { data } = useQuery(ConsoleMenuArtistDocument)
  const entries = consoleEarningsEntries(data?.artist ?? {})
  if (!entries.length) return null
  return (
    <Stack component="section">
      <Typography variant="subtitle2" component="h2" color="textSecondary" sx={{ px: 5, pt: 4, pb: '2px' }}>
        {t('earnings')}
      </Typography>
      {entries.map(({ title, Icon, href, notice }) => (
        <MenuListItem
          key={title}
          href={href}
          onClick={onClose}
          title={t(title)}
          icon={
            <MenuDot shown={!!notice}>
              <Icon sx={{ color: 'grey.700' }} />
            </MenuDot>
          }
          secondaryAction={
            notice && (
              <Typography
                variant="overline"
                component="p"
                align="right"
                sx={{ maxWidth: 124, color: 'like.tap' }}
              >
                {t(notice)}
              </Typography>
            )
          }
          sx={{ px: 5 }}
        />
      ))}
    </Stack>
  )
}
