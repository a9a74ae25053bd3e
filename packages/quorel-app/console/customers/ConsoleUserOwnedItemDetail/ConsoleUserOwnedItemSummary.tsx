import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { TextLink } from 'quorel-ui'
import type { UserItemDetailBoxFragment } from '#/api/fragments/owned-items.generated'
import { ConsoleItemPicture } from '#/console/shared/items/ConsoleItemRow'
import { generatePath, routes } from '#/shell/navigation/routes'
import { OwnedItemChips } from '../OwnedItemChips'

type Item = NonNullable<UserItemDetailBoxFragment['item']>

export const OwnedItemEventHeader = ({ event }: { event?: NonNullable<Item['preSale']>['event'] }) =>
  event && (
    <div>
      <Typography variant="h3" component="h2">
        {event.title}
      </Typography>
      <Typography variant="body2" color="textSecondary" sx={{ mt: 2, whiteSpace: 'pre-wrap' }}>
        {event.description}
      </Typography>
    </div>
  )

interface ConsoleUserOwnedItemSummaryProps {
  item: Item
  isUsed?: boolean
  dayName?: string
}

export const ConsoleUserOwnedItemSummary = ({ item, isUsed, dayName }: ConsoleUserOwnedItemSummaryProps) => (
  <Stack direction="row" sx={{ gap: 3 }}>
    <TextLink
      href={generatePath(routes.ConsoleItemDetail, { itemId: item.id })}
      aria-label={item.title ?? undefined}
    >
      <ConsoleItemPicture src={item.thumbnail?.front?.smallUri} badge={item.type} />
    </TextLink>
    <Stack sx={{ minWidth: 0, gap: 1, overflowWrap: 'anywhere' }}>
      <OwnedItemChips item={item} isUsed={isUsed} />
      <Typography variant="h5" component="h2">
        {item.title} {dayName}
      </Typography>
      <Typography variant="body2" color="textSecondary">
        {item.sku?.unitName}
      </Typography>
    </Stack>
  </Stack>
)
