import Badge from '@mui/material/Badge'
import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import Typography from '@mui/material/Typography'
import { MenuDrawer } from 'quorel-ui'
import type { ComponentType, MouseEventHandler, ReactNode } from 'react'
import { safeAreaInsets, styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { TenantThemeProvider } from '#/shell/theme/TenantThemeProvider'

interface SideDrawerProps {
  open: boolean
  onClose: () => void
  width: number
  children: ReactNode
}

const column = { left: 0, right: 0, width: 1, maxWidth: 600, mx: 'auto' }

/** A drawer at the left of the page's column, in the tenant's colours. */
export function SideDrawer({ open, onClose, width, children }: SideDrawerProps) {
  const { t } = useTranslator('frame')
  return (
    <TenantThemeProvider>
      <MenuDrawer
        anchor="left"
        open={open}
        onClose={onClose}
        slotProps={{
          root: { sx: { ...column, overflow: 'hidden' } },
          paper: {
            'aria-label': t('more'),
            sx: {
              position: 'absolute',
              width,
              pt: safeAreaInsets.safeAreaTop,
              pb: safeAreaInsets.safeAreaBottom,
              bgcolor: 'background.default',
              backgroundImage: 'none',
              ...styleMixins.hideScrollbar,
            },
          },
        }}
      >
        {children}
      </MenuDrawer>
    </TenantThemeProvider>
  )
}

const dotLook = {
  '& .MuiBadge-badge': { top: 4, right: 4, width: 12, height: 12, borderRadius: '6px', bgcolor: 'like.tap' },
}

/** Marks an icon behind which something waits. */
export const MenuDot = ({ shown, children }: { shown?: boolean; children: ReactNode }) => (
  <Badge variant="dot" invisible={!shown} sx={dotLook}>
    {children}
  </Badge>
)

interface MenuShortcutProps {
  title: string
  Icon: ComponentType<SvgIconProps>
  href?: string
  dot?: boolean
  onClick: MouseEventHandler
}

/** A cell of a drawer's grid: a round icon over its title. */
export const MenuShortcut = ({ title, Icon, href, dot, onClick }: MenuShortcutProps) => (
  <ButtonBase
    {...(href && { href })}
    onClick={onClick}
    sx={{ flexDirection: 'column', justifyContent: 'start', gap: 1, py: 1, borderRadius: 2 }}
  >
    <MenuDot shown={dot}>
      <Box
        component="span"
        sx={{
          display: 'grid',
          placeItems: 'center',
          width: 44,
          height: 44,
          borderRadius: '50%',
          bgcolor: 'icon.background',
          color: 'text.secondary',
        }}
      >
        <Icon sx={{ color: 'inherit' }} />
      </Box>
    </MenuDot>
    <Typography variant="overline" component="span" sx={{ whiteSpace: 'pre-line', textAlign: 'center' }}>
      {title}
    </Typography>
  </ButtonBase>
)
