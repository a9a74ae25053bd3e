import Box from '@mui/material/Box'
import Fab from '@mui/material/Fab'
import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'

export interface FloatingAddButtonProps {
  href?: string
  onClick?: () => unknown
  disabled?: boolean
  label?: string
  icon?: ReactNode
  /** Pixels above the bottom edge. */
  bottom?: number
}

/** The round button at the bottom right of the page's column. It keeps room for itself under the content. */
export function FloatingAddButton({ label, icon, bottom = 16, ...button }: FloatingAddButtonProps) {
  const { t } = useTranslator('frame')
  return (
    <Box sx={{ height: 72 }}>
      <Fab
        {...button}
        color="primary"
        size="medium"
        aria-label={label ?? t('add')}
        sx={{
          position: 'fixed',
          right: 'max(20px, 50% - 280px)',
          bottom: `calc(${bottom}px + ${safeAreaInsets.safeAreaBottom})`,
          zIndex: 5,
          '& svg': { color: 'white' },
        }}
      >
        {icon ?? <Icons.ThinPlus />}
      </Fab>
    </Box>
  )
}
