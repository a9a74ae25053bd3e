import { EventStatus } from '#/api/enumerations/events'
import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'

const table = { available: chipColors.primary, private: chipColors.light }

export const EventPublishStatusChip = ({ status }: { status?: EventStatus | null }) => (
  <StatusChip
    namespace="consoleHome"
    table={table}
    value={status === EventStatus.Published ? 'available' : 'private'}
  />
)
