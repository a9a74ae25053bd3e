import AppBar, { type AppBarProps } from '@mui/material/AppBar'
import Box from '@mui/material/Box'
import Toolbar from '@mui/material/Toolbar'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { safeAreaInsets, styleMixins } from './styleMixins'

export type PageHeaderProps = Omit<AppBarProps, 'color' | 'title' | 'left' | 'right'> & {
  back?: boolean
  /** Where the button leads when there is no page to go back to. */
  defaultBackPage?: string
  /** Runs in place of going back. */
  onBack?: () => unknown
  type?: 'modal'
  left?: ReactNode
  title?: ReactNode
  leftTitle?: boolean
  color?: string
  bgcolor?: string
  right?: ReactNode
}

export const headerHeight = 56

export function PageHeader({
  back,
  defaultBackPage,
  onBack,
  type,
  left,
  title,
  leftTitle,
  color,
  bgcolor = 'background.default',
  right,
  position = 'fixed',
  sx,
  ...props
}: PageHeaderProps) {
  const { router } = useRouteNavigation()
  const { t } = useTranslator('frame')
  const isAlone = typeof title === 'string' && !back && !left && !right
  const Leave = type === 'modal' ? IconButton.Close : IconButton.Back
  return (
    <AppBar
      elevation={0}
      {...props}
      position={position}
      sx={[
        {
          left: 0,
          right: 0,
          width: 1,
          maxWidth: 600,
          mx: 'auto',
          pt: safeAreaInsets.safeAreaTop,
          boxShadow: 'none',
          backgroundImage: 'none',
          bgcolor,
          zIndex: 10,
        },
        ...(Array.isArray(sx) ? sx : [sx]),
      ]}
    >
      <Toolbar
        disableGutters
        sx={{
          mx: 5,
          display: 'grid',
          columnGap: 3,
          gridTemplateColumns: isAlone ? '0 1fr 0' : 'minmax(40px, 1fr) 6fr 1fr',
          color: 'text.primary',
          minHeight: { xs: headerHeight, sm: headerHeight },
        }}
      >
        <Box sx={{ display: 'flex', alignItems: 'center', minWidth: 0 }}>
          {back && (
            <Leave
              size="medium"
              aria-label={t(type === 'modal' ? 'close' : 'back')}
              data-leads-back={!onBack || undefined}
              onClick={onBack ?? (() => router.goBack(defaultBackPage))}
              color={color}
              sx={{ ml: '-8px' }}
            />
          )}
          {left}
        </Box>
        <Box sx={{ minWidth: 0 }}>
          {typeof title === 'string' ? (
            <Typography
              variant="h5"
              component="h1"
              sx={{
                textAlign: leftTitle ? 'left' : 'center',
                color: color ? 'white' : 'text.primary',
                '@media (max-width: 359px)': { fontSize: 14 },
                ...styleMixins.lineCamp(1),
              }}
            >
              {title}
            </Typography>
          ) : (
            title
          )}
        </Box>
        <Box sx={{ display: 'flex', alignItems: 'center', justifyContent: 'flex-end' }}>{right}</Box>
      </Toolbar>
    </AppBar>
  )
}
