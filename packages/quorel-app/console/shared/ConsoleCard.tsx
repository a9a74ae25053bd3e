import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import type { SxProps, Theme } from '@mui/material/styles'
import { layerSx } from 'quorel-ui/theme/layerSx.ts'
import type { ReactNode } from 'react'
import type { MenuEntry } from '#/components/menus/PopupMenu'
import { MoreMenu } from './MoreMenu'

interface ConsoleCardProps {
  /** Where the whole card leads, and what screen readers call that link. */
  link?: { href: string; label?: string | null }
  menu?: readonly MenuEntry[]
  sx?: SxProps<Theme>
  children: ReactNode
}

const card = { position: 'relative', display: 'flex', gap: 3, p: 3, borderRadius: 2, bgcolor: 'grey.50' }

/** The flat card of a list's row. Its children stand side by side; the menu's button lies above the link. */
export const ConsoleCard = ({ link, menu, sx, children }: ConsoleCardProps) => (
  <Box component="article" sx={layerSx(card, sx)}>
    {children}
    {link && (
      <ButtonBase
        href={link.href}
        aria-label={link.label ?? undefined}
        sx={{ position: 'absolute', inset: 0, borderRadius: 'inherit' }}
      />
    )}
    {menu && (
      <Box sx={{ ml: 'auto', mt: -2, mr: -2, '& svg': { transform: 'rotate(90deg)' } }}>
        <MoreMenu entries={menu} />
      </Box>
    )}
  </Box>
)
