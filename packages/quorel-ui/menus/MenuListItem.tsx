import Box from '@mui/material/Box'
import ListItemButton, { type ListItemButtonProps } from '@mui/material/ListItemButton'
import ListItemText from '@mui/material/ListItemText'
import type { TypographyProps } from '@mui/material/Typography'
import type { AnchorHTMLAttributes, ElementType, ReactNode } from 'react'
import { keptUnderFinger } from '../theme/keptUnderFinger.ts'
import { layerSx } from '../theme/layerSx.ts'

export type MenuListItemProps = Omit<ListItemButtonProps, 'title'> &
  Pick<AnchorHTMLAttributes<HTMLAnchorElement>, 'href' | 'target' | 'rel'> & {
    component?: ElementType
    title?: ReactNode
    subTitle?: ReactNode
    icon?: ReactNode
    primaryTypographyProps?: TypographyProps
    secondaryTypographyProps?: TypographyProps
    secondaryAction?: ReactNode
    bgcolor?: string
  }

export function MenuListItem({
  title,
  subTitle,
  icon,
  sx,
  primaryTypographyProps,
  secondaryTypographyProps,
  secondaryAction,
  bgcolor,
  ...props
}: MenuListItemProps) {
  return (
    <ListItemButton
      {...props}
      sx={layerSx(
        {
          display: 'grid',
          flex: 'none',
          gridTemplateColumns: 'auto auto',
          justifyContent: 'start',
          alignItems: 'center',
          alignContent: 'center',
          columnGap: 4,
          boxSizing: 'border-box',
          minHeight: { xs: 48, md: 56 },
          px: { xs: 6, md: 7 },
          py: { xs: 1, md: 2 },
          ...(secondaryAction && { pr: '80px' }),
          ...(bgcolor && { bgcolor, ...keptUnderFinger(bgcolor) }),
        },
        sx,
      )}
    >
      {icon && <Box sx={{ display: 'inline-flex', flexShrink: 0, minWidth: 16 }}>{icon}</Box>}
      <ListItemText
        primary={title}
        secondary={subTitle}
        sx={{ my: 0 }}
        slotProps={{
          primary: { variant: 'body2', ...primaryTypographyProps },
          secondary: { variant: 'subtitle2', ...secondaryTypographyProps },
        }}
      />
      {secondaryAction && (
        <Box sx={{ position: 'absolute', top: '50%', right: 16, transform: 'translateY(-50%)' }}>
          {secondaryAction}
        </Box>
      )}
    </ListItemButton>
  )
}
