import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { useState } from 'react'
import { ItemType } from '#/api/enumerations/items'
import type { ViewProps } from '#/components/page'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { ConsoleItemCardSkeleton } from '#/console/shared/items/ConsoleItemRow'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ConsoleUserOwnedItemCard } from './ConsoleUserOwnedItemCard'
import { TicketFilterButton, TicketUseStatusMenu } from './filters'
import { hasStatus, type UseStatus } from './ownedItemCards'
import type { useConsoleUserOwnedItems } from './useConsoleUserOwnedItems'

export function ConsoleUserOwnedItemsTemplate({
  state,
  onFilter,
}: ViewProps<typeof useConsoleUserOwnedItems>) {
  const { t } = useTranslator('consoleUserOwnedItems')
  const { userId, filterTicket } = state
  const [status, setStatus] = useState<UseStatus>(null)
  return (
    <ConsolePage back={generatePath(routes.ConsoleUserDetail, { userId })} title={t('title')} margin>
      <ConsoleList
        list={state.portfolios}
        filter={
          <Stack direction="row" sx={{ gap: 2 }}>
            <TicketFilterButton
              filterTicket={filterTicket}
              toggleFilterTicket={() => onFilter(filterTicket ? 'general' : ItemType.Ticket)}
            />
            <TicketUseStatusMenu status={status} setStatus={setStatus} />
          </Stack>
        }
        spacing={0}
        skeleton={
          <Box sx={{ pb: 3 }}>
            <ConsoleItemCardSkeleton />
          </Box>
        }
        emptyMessage={t('emptyMessage')}
      >
        {/* A hidden card keeps its row, without height, so that the list pages on and isn't called empty. */}
        {(card) => (
          <div key={card.key}>{hasStatus(card, status) && <ConsoleUserOwnedItemCard card={card} />}</div>
        )}
      </ConsoleList>
    </ConsolePage>
  )
}
