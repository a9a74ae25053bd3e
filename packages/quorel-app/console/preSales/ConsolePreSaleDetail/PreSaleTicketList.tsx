import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import type { ConsolePreSaleItemSelectedBoxFragment as Ticket } from '#/api/fragments/items.generated'
import { getSkuAwarePrice } from '#/components/items/sku'
import { styleMixins } from '#/components/layout/styleMixins'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import {
  ConsoleItemCardSkeleton,
  ConsoleItemPicture,
  ConsoleItemPrice,
} from '#/console/shared/items/ConsoleItemRow'
import { useTranslator } from '#/i18n/useTranslator'
import { ticketFigures } from './figures'

type Removing = { onRemove: (itemId: string) => unknown }

export function PreSaleTicketList({ items, onRemove }: Removing & { items: Ticket[] }) {
  const { t } = useTranslator('consolePreSaleDetail')
  return (
    <section aria-label={t('registrationTicket')}>
      <Typography variant="h3" component="h2" sx={{ mb: 3 }}>
        {t('registrationTicket')}
      </Typography>
      <InfiniteList
        nodes={items.map((ticket) => (
          <PreSaleTicketRow key={ticket.id} ticket={ticket} onRemove={onRemove} />
        ))}
        componentProps={{ spacing: 3 }}
        emptyMessage={t('preSaleItemEmptyMessage')}
      />
    </section>
  )
}

export const PreSaleTicketListSkeleton = () => (
  <Stack sx={{ gap: 3 }}>
    <Skeleton width={120} height={28} />
    <ConsoleItemCardSkeleton />
    <ConsoleItemCardSkeleton />
  </Stack>
)

export const PreSaleTicketName = ({
  ticket,
  lines,
}: {
  ticket: Pick<Ticket, 'title' | 'sku'>
  lines: number
}) => (
  <div>
    <Typography variant="h6" component="h3" sx={styleMixins.lineCamp(lines)}>
      {ticket.title}
    </Typography>
    {ticket.sku && <Typography variant="caption">{ticket.sku.unitName}</Typography>}
  </div>
)

function PreSaleTicketRow({ ticket, onRemove }: Removing & { ticket: Ticket }) {
  const { t } = useTranslator('consolePreSaleDetail')
  const { bought, usage } = ticketFigures(ticket)
  // It is named with its type, and costs what that one costs.
  const { price } = getSkuAwarePrice(ticket)
  return (
    <ConsoleCard>
      <ConsoleItemPicture src={ticket.thumbnail?.front?.smallUri} badge={ticket.type} />
      <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
        <PreSaleTicketName ticket={ticket} lines={2} />
        <Typography variant="caption" component="div" color="textSecondary">
          {t('purchasedNumber', { purchasedNumber: bought || '-', issuedNumber: ticket.issuedNumber || '-' })}
          {usage.map(({ name, used, unused }, day) => (
            <div key={day}>
              {t(name === null ? 'ticketUsed' : 'throughTicketUsed', {
                name,
                used: used || '-',
                unused: unused || '-',
              })}
            </div>
          ))}
        </Typography>
        {!!price && <ConsoleItemPrice item={{ ...ticket, price }} yenSign="¥" />}
      </Stack>
      <IconButton.Close
        size="small"
        aria-label={`${t('removeLabel')}: ${ticket.title}`}
        onClick={() => onRemove(ticket.id)}
        sx={{ alignSelf: 'start' }}
      />
    </ConsoleCard>
  )
}
