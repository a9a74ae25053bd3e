import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, EmphasizedNumber, Icons, ScrollTag } from 'quorel-ui'
import { type ReactNode, useState } from 'react'
import { ConsoleModalPage } from '#/console/shared/ConsolePage'
import { InfoRow } from '#/console/shared/InfoRow'
import { useTranslator } from '#/i18n/useTranslator'
import { SerialUsageTable } from './SerialUsageTable'
import { ticketCounts } from './ticketCounts'
import {
  type ConsoleItemDetailProps,
  type DetailItem,
  type TicketFilter,
  ticketFilters,
} from './useConsoleItemDetail'

const terms = { halfyear: '6months', oneyear: '1year' } as const
const filters = Object.keys(ticketFilters) as TicketFilter[]

type Props = ConsoleItemDetailProps & { item: DetailItem; actionBar: ReactNode }

export function ConsoleTicketSheet({ state, item, actionBar, ...actions }: Props) {
  const { t } = useTranslator('consoleItemDetail')
  const [editable, setEditable] = useState(false)
  const ticket = item.metadata?.ticket
  const { stock, sold, used, unused } = ticketCounts(item)

  return (
    <ConsoleModalPage
      backType="modal"
      open={state.isTicketSheetOpen}
      onClose={actions.onCloseTicketSheet}
      title={t('ticketInfoTitle')}
      bottomBar={actionBar}
      margin
    >
      <Box sx={{ py: 3 }}>
        <InfoRow stacked icon={<Icons.Post />} label={t('ticketContent')} fallback="-">
          {ticket?.description}
        </InfoRow>
        <InfoRow stacked icon={<Icons.Timer />} label={t('ticketExpiredAt')}>
          {t((ticket?.expirationTerm && terms[ticket.expirationTerm]) || 'unlimited')}
        </InfoRow>
        <InfoRow stacked icon={<Icons.Info />} label={t('ticketNote')} fallback="-">
          {ticket?.note}
        </InfoRow>
        <InfoRow stacked label={t('startAssignedNumber')}>
          {ticket?.assignedNumberPrefix}-{ticket?.startAssignedNumber}
        </InfoRow>
        <InfoRow stacked icon={<Icons.Serial />} label={t('ticketStatus')}>
          <Count label={t('purchasePerStock')}>
            {sold}/{stock}
          </Count>
          <Count label={t('usedUnusedPerPurchase')}>
            {used}
            <Box component="span" sx={{ color: 'warning.main' }}>
              ({unused})
            </Box>
            /{sold}
          </Count>
        </InfoRow>
        <InfoRow stacked icon={<Icons.Serial />} label={t('usageHistory')}>
          <ScrollTag
            tags={filters.map((value) => ({ value, label: t(value) }))}
            value={state.ticketFilter}
            onClick={actions.onFilterTicket}
          />
        </InfoRow>
        {/* Goods of an event are marked at their hand-over. */}
        {!item.collection?.isEventPickup && (
          <Button
            variant="text"
            size="small"
            onClick={() => setEditable(!editable)}
            sx={{ display: 'flex', ml: 'auto', mr: -2 }}
          >
            {t(editable ? 'completion' : 'editUsage')}
          </Button>
        )}
        <SerialUsageTable
          serials={state.serials}
          artistId={state.artistId}
          onChoose={editable ? actions.onToggleTicketUsed : undefined}
        />
      </Box>
    </ConsoleModalPage>
  )
}

const Count = ({ label, children }: { label: string; children: ReactNode }) => (
  <Stack
    direction="row"
    sx={{
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 3,
      mt: 2,
      px: 4,
      py: 3,
      border: 1,
      borderColor: 'grey.100',
      borderRadius: 2,
    }}
  >
    <Typography variant="body2" color="textSecondary">
      {label}
    </Typography>
    <EmphasizedNumber variant="h4">{children}</EmphasizedNumber>
  </Stack>
)
