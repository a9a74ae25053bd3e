import Badge from '@mui/material/Badge'
import type { SvgIconProps } from '@mui/material/SvgIcon'
import Typography from '@mui/material/Typography'
import { MenuListItem, type MenuListItemProps } from 'quorel-ui'
import type { ComponentType, ReactNode } from 'react'

export interface SettingRowProps extends Pick<MenuListItemProps, 'href' | 'target' | 'rel' | 'onClick'> {
  title: string
  Icon?: ComponentType<SvgIconProps>
  /** Says what waits for the user behind the row. */
  notice?: string | false
  /** Stands at the end of a row without a notice. */
  mark?: ReactNode
}

const dot = { '& .MuiBadge-dot': { width: 12, height: 12, borderRadius: '6px', bgcolor: 'like.tap' } }

/** A line of the menus of settings and of management. */
export const SettingRow = ({ title, Icon, notice, mark, ...link }: SettingRowProps) => (
  <MenuListItem
    {...link}
    divider
    bgcolor="grey.50"
    title={title}
    icon={
      Icon && (
        <Badge variant="dot" invisible={!notice} sx={dot}>
          <Icon />
        </Badge>
      )
    }
    primaryTypographyProps={{ variant: 'body1' }}
    secondaryAction={
      notice ? (
        <Typography
          variant="overline"
          component="span"
          sx={{
            display: 'block',
            maxWidth: { xs: 104, sm: 140 },
            textAlign: 'end',
            textWrap: 'balance',
            wordBreak: 'auto-phrase',
            color: 'like.tap',
          }}
        >
          {notice}
        </Typography>
      ) : (
        mark
      )
    }
    sx={{
      minHeight: { xs: 52, md: 56 },
      px: 5,
      ...(notice && { pr: { xs: '128px', sm: '164px' } }),
    }}
  />
)
