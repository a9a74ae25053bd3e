import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'

const table = { alreadyUsed: chipColors.grey, unused: chipColors.primary }

export const TicketUsedChip = ({ used }: { used?: boolean | null }) => (
  <StatusChip namespace="consoleTicketReceives" table={table} value={used ? 'alreadyUsed' : 'unused'} />
)
