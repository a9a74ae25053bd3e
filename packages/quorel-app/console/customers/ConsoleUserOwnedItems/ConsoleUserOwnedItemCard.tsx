import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { ItemType } from '#/api/enumerations/items'
import { styleMixins } from '#/components/layout/styleMixins'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { ConsoleItemPicture } from '#/console/shared/items/ConsoleItemRow'
import { useTranslator } from '#/i18n/useTranslator'
import { OwnedItemChips } from '../OwnedItemChips'
import type { OwnedItemCard } from './ownedItemCards'

const Caption = ({ children }: { children?: string | null }) =>
  children && (
    <Typography variant="caption" color="textSecondary" noWrap>
      {children}
    </Typography>
  )

export function ConsoleUserOwnedItemCard({ card }: { card: OwnedItemCard }) {
  const { t } = useTranslator('consoleUserOwnedItems')
  const { item, dayName, held, unused, href } = card
  const title = [item.title, dayName].filter(Boolean).join(' ')
  const unitName = item.sku?.unitName
  const count =
    item.type === ItemType.Ticket
      ? `${t('statusunused')}: ${unused}/${held}`
      : `${t('posessionNumber')}: ${held}`
  return (
    <ConsoleCard link={{ href, label: unitName ? `${title} ${unitName}` : title }} sx={{ mb: 3 }}>
      <ConsoleItemPicture src={item.thumbnail?.front?.smallUri} badge={item.type} />
      <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
        <OwnedItemChips item={item} isUsed={!unused} />
        <Caption>{item.preSale?.event?.title}</Caption>
        <Typography variant="h6" component="h2" sx={styleMixins.lineCamp(2)}>
          {title}
        </Typography>
        <Caption>{unitName}</Caption>
        <Typography variant="body2" sx={{ mt: 'auto' }}>
          {count}
          {t('numberUnit')}
        </Typography>
      </Stack>
    </ConsoleCard>
  )
}
