import Stack from '@mui/material/Stack'
import { Icons } from 'quorel-ui'
import { SalesStatus } from '#/api/enumerations/items'
import { BarButton } from '#/components/items/BarButton'
import type { ItemSwitches } from '#/console/shared/items/useItemSwitches'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { DetailItem } from './useConsoleItemDetail'

interface ConsoleItemActionBarProps extends ItemSwitches {
  /** Without it nothing can be pressed. */
  item?: DetailItem
  onRemove: () => unknown
}

export function ConsoleItemActionBar({
  item,
  onToggleActive,
  onToggleSelling,
  onRemove,
}: ConsoleItemActionBarProps) {
  const { t } = useTranslator('consoleItemDetail')
  const isSelling = item?.salesStatus === SalesStatus.Active
  const isPublished = !!item?.isPublished
  const linkTo = (route: typeof routes.ConsoleItemInformation | typeof routes.ConsoleItemEdit) =>
    item ? { href: generatePath(route, { itemId: item.id }) } : { disabled: true }
  return (
    <Stack direction="row" sx={{ alignItems: 'center', gap: 2, minHeight: 64, px: 4 }}>
      <BarButton
        icon={<Icons.ItemInfo />}
        label={t('itemInfo')}
        {...linkTo(routes.ConsoleItemInformation)}
        sx={{ mr: 'auto' }}
      />
      {item && (
        <>
          <BarButton
            icon={isSelling ? <Icons.CheckCircle /> : <Icons.Unpublished />}
            label={t('sale')}
            aria-pressed={isSelling}
            onClick={() => onToggleSelling(item.id, isSelling)}
          />
          <BarButton
            icon={isPublished ? <Icons.Display /> : <Icons.Hide />}
            label={t('release')}
            aria-pressed={isPublished}
            onClick={() => onToggleActive(item.id, isPublished)}
          />
        </>
      )}
      <BarButton icon={<Icons.Pencil />} label={t('edit')} {...linkTo(routes.ConsoleItemEdit)} />
      <BarButton icon={<Icons.Trash />} label={t('delete')} disabled={!item} onClick={onRemove} />
    </Stack>
  )
}
