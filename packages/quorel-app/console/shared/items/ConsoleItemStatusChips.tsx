import Stack from '@mui/material/Stack'
import { Icons } from 'quorel-ui'
import { SalesStatus } from '#/api/enumerations/items'
import type { ItemSelectBoxFragment } from '#/api/fragments/items.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { ThroughTicketChip } from '#/components/items/ThroughTicketChip'
import { useTranslator } from '#/i18n/useTranslator'

interface ConsoleItemStatusChipsProps
  extends Pick<ItemSelectBoxFragment, 'salesStatus' | 'isPublished' | 'isDrm' | 'isPremium'> {
  isThroughTicket?: boolean | null
}

const table = {
  sale: chipColors.secondary,
  pause: chipColors.light,
  publish: chipColors.primary,
  private: chipColors.light,
  drm: chipColors.dark,
}

const Chip = ({ value }: { value: keyof typeof table }) => (
  <StatusChip namespace="consoleItems" table={table} value={value} />
)

export function ConsoleItemStatusChips(item: ConsoleItemStatusChipsProps) {
  const { t } = useTranslator('consolePosts')
  return (
    <Stack direction="row" sx={{ alignItems: 'center', flexWrap: 'wrap', gap: 1 }}>
      <Chip value={item.salesStatus === SalesStatus.Active ? 'sale' : 'pause'} />
      <Chip value={item.isPublished ? 'publish' : 'private'} />
      {item.isPremium && (
        <Icons.MembersOnly titleAccess={t('memberOnly')} fontSize="small" sx={{ color: 'info.main' }} />
      )}
      {item.isDrm && <Chip value="drm" />}
      {item.isThroughTicket && <ThroughTicketChip />}
    </Stack>
  )
}

export const SkuCountChip = ({ number = 0 }: { number?: number }) => (
  <Label sx={{ ...chipColors.outlined, borderRadius: '10px' }}>SKU（{number}）</Label>
)
