/*
 * Shows small chips on an owned item: whether a ticket is used, and whether it is a through
 * ticket. The two conditions are independent, so an item may have both chips, one or none.
 */
import Stack from '@mui/material/Stack'
import { ItemType } from '#/api/enumerations/items'
import type {
  ConsoleUserOwnedItemsPortfolioDetailFragment,
  UserItemDetailBoxFragment,
} from '#/api/fragments/owned-items.generated'
import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'

interface OwnedItemChipsProps {
  item: NonNullable<(ConsoleUserOwnedItemsPortfolioDetailFragment | UserItemDetailBoxFragment)['item']>
  /** Left out when there is nothing to say it of. */
  isUsed?: boolean
}

/**
 * The keys serve both as chip values and as the type of `Chip`, so a new chip starts with an entry
 * here.
 */
const table = {
  statusused: chipColors.light,
  statusunused: chipColors.primary,
  throughTicket: chipColors.secondary,
}

const Chip = ({ value }: { value: keyof typeof table }) => (
  <StatusChip namespace="consoleUserOwnedItems" table={table} value={value} />
)

/**
 * `false` is a real answer and gives the unused chip; only `undefined` leaves it out. Without
 * chips the stack is truly empty and hides itself, so it adds no gap in its parent.
 */
export const OwnedItemChips = ({ item, isUsed }: OwnedItemChipsProps) => (
  <Stack direction="row" sx={{ gap: 1, '&:empty': { display: 'none' } }}>
    {item.type === ItemType.Ticket && isUsed !== undefined && (
      <Chip value={isUsed ? 'statusused' : 'statusunused'} />
    )}
    {item.metadata?.ticket?.isThroughTicket && <Chip value="throughTicket" />}
  </Stack>
)
