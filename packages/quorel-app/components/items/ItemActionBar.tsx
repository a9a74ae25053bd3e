import Stack from '@mui/material/Stack'
import { Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isItemInfoButtonHidden } from '#/shell/config/tenantTraits'
import { BarButton, type BarButtonProps } from './BarButton'
import { useItemCommentLink } from './ItemCommentLink'
import { itemInformationPath } from './itemPaths'

type ActionType =
  'expansion' | 'itemInfo' | 'serial' | 'trade' | 'share' | 'protect' | 'wallpaper' | 'comment'

interface ItemAction extends Omit<BarButtonProps, 'type' | 'title' | 'icon' | 'label' | 'hidden'> {
  type: ActionType
  /** A key of `ownedItemDetail`, or a number to show; the type's own text without it. */
  title?: string | number
  icon?: ReactNode
  hidden?: boolean | null
  active?: boolean
  activeColor?: string
  inactiveColor?: string
}

const leadsSomewhere = ({ onClick, href }: ItemAction) => !!(onClick || href)
const servesTrades = (action: ItemAction) => runtimeConfig.modules.trade && leadsSomewhere(action)

const actionTypes: Record<ActionType, Partial<ItemAction> & { isDrawn?: (action: ItemAction) => boolean }> = {
  expansion: { icon: <Icons.Expansion />, isDrawn: leadsSomewhere },
  itemInfo: { icon: <Icons.ItemInfo />, isDrawn: ({ hidden }) => !(hidden ?? isItemInfoButtonHidden()) },
  serial: { icon: <Icons.Serial /> },
  trade: { icon: <Icons.TradeRequest />, isDrawn: (action) => !action.hidden && servesTrades(action) },
  share: { icon: <Icons.Share />, isDrawn: leadsSomewhere },
  protect: { icon: <Icons.Protect />, activeColor: 'primary.main', isDrawn: servesTrades },
  wallpaper: { icon: <Icons.Wallpaper />, isDrawn: leadsSomewhere },
  comment: { icon: <Icons.Reply />, sx: { alignSelf: 'stretch' } },
}

interface ItemActionBarProps {
  startItems?: readonly ItemAction[]
  endItems?: readonly ItemAction[]
  itemId?: string | null
  artistId?: string | null
  /** The screen that the event of the comment button names. */
  pageName?: string
  transparent?: boolean
}

/** The buttons at the foot of a card's page, chosen by type: `startItems={[{ type: 'share', onClick }]}`. */
export function ItemActionBar({
  startItems = [],
  endItems = [],
  pageName,
  transparent,
  ...item
}: ItemActionBarProps) {
  const links: Partial<Record<ActionType, Partial<ItemAction>>> = {
    itemInfo: { href: itemInformationPath({ id: item.itemId }) },
    comment: useItemCommentLink(item, pageName),
  }
  const group = (actions: readonly ItemAction[], labelVariant: BarButtonProps['labelVariant']) => (
    <Stack direction="row" sx={{ gap: 2, alignItems: 'center' }}>
      {actions.map((given) => {
        const { isDrawn, ...defaults } = actionTypes[given.type]
        const action = { labelVariant, ...defaults, ...links[given.type], ...given }
        return (isDrawn?.(action) ?? true) && <ActionButton key={action.type} {...action} />
      })}
    </Stack>
  )
  return (
    <Stack
      direction="row"
      sx={{
        minHeight: 64,
        px: 4,
        justifyContent: 'space-between',
        bgcolor: transparent ? 'transparent' : 'background.default',
      }}
    >
      {group(startItems, 'overline')}
      {group(endItems, 'body2')}
    </Stack>
  )
}

function ActionButton({
  type,
  title = type,
  icon,
  hidden: _,
  active,
  activeColor = 'text.secondary',
  inactiveColor = 'text.disabled',
  ...button
}: ItemAction) {
  const { t } = useTranslator('ownedItemDetail')
  const tint = active ? activeColor : inactiveColor
  const isCount = typeof title === 'number'
  return (
    <BarButton
      icon={icon}
      label={isCount ? title : t(title, title)}
      aria-label={isCount ? `${t(type)} ${title}` : undefined}
      {...button}
      {...(active !== undefined && { color: tint, labelColor: tint })}
    />
  )
}
