import type { SvgIconProps } from '@mui/material/SvgIcon'
import Typography from '@mui/material/Typography'
import { Divider, Icons, MenuDrawer, MenuListItem } from 'quorel-ui'
import { type ComponentType, useId, useState } from 'react'
import { ItemType } from '#/api/enumerations/items'
import { PostType } from '#/api/enumerations/posts'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { FloatingAddButton } from './FloatingAddButton'

export interface SheetProps {
  open: boolean
  onClose: () => void
}

interface TypeSelectModalProps extends SheetProps {
  title: string
  cancelText: string
  types: readonly { label: string; Icon: ComponentType<SvgIconProps>; href: string }[]
}

const row = { minHeight: 52 }

/** The sheet that asks which type of a thing is to be made. */
export function TypeSelectModal({ open, onClose, title, cancelText, types }: TypeSelectModalProps) {
  const titleId = useId()
  return (
    <MenuDrawer open={open} onClose={onClose} slotProps={{ paper: { 'aria-labelledby': titleId } }}>
      <Typography
        id={titleId}
        variant="subtitle1"
        component="h2"
        color="textSecondary"
        align="center"
        sx={{ p: 4 }}
      >
        {title}
      </Typography>
      <Divider />
      {types.map(({ label, Icon, href }) => (
        <MenuListItem key={href} href={href} title={label} icon={<Icon fontSize="small" />} sx={row} />
      ))}
      <Divider />
      <MenuListItem
        title={cancelText}
        onClick={onClose}
        primaryTypographyProps={{ color: 'primary' }}
        sx={{ ...row, gridTemplateColumns: 'auto', justifyContent: 'center' }}
      />
    </MenuDrawer>
  )
}

const itemTypes = [
  [ItemType.Audio, 'sound', Icons.Audio],
  [ItemType.Video, 'video', Icons.Video],
  [ItemType.Magazine, 'magazine', Icons.MagazineOn],
  [ItemType.Wallpaper, 'wallpaper', Icons.Wallpaper],
  [ItemType.Merch, 'merch', Icons.Merch],
  [ItemType.Ticket, 'ticket', Icons.Ticket],
] as const

export function ItemTypeSelectModal(sheet: SheetProps) {
  const { t } = useTranslator('consoleItems')
  const types = itemTypes.map(([resourceType, text, Icon]) => ({
    label: t(text),
    Icon,
    href: generatePath(routes.ConsoleItemCreate, { resourceType }),
  }))
  return (
    <TypeSelectModal {...sheet} title={t('selectItemTypeTitle')} cancelText={t('cancel')} types={types} />
  )
}

const postTypes = [
  [PostType.Text, Icons.Post],
  [PostType.Image, Icons.Image],
  [PostType.Sound, Icons.Audio],
  [PostType.Video, Icons.Video],
] as const

export function PostTypeSelectModal(sheet: SheetProps) {
  const { t } = useTranslator('consolePosts')
  const types = postTypes.map(([resourceType, Icon]) => ({
    label: t(resourceType),
    Icon,
    href: generatePath(routes.ConsolePostCreate, { resourceType }),
  }))
  return <TypeSelectModal {...sheet} title={t('selectPostType')} cancelText={t('cancel')} types={types} />
}

/** The floating button of a list whose new things start with a sheet. */
export function CreateButton({ Sheet }: { Sheet: ComponentType<SheetProps> }) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <FloatingAddButton onClick={() => setOpen(true)} />
      <Sheet open={open} onClose={() => setOpen(false)} />
    </>
  )
}

export const ItemCreateButton = () => <CreateButton Sheet={ItemTypeSelectModal} />

export const PostCreateButton = () => <CreateButton Sheet={PostTypeSelectModal} />
