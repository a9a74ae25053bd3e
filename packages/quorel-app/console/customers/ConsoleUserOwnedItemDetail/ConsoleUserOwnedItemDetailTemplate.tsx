import Stack from '@mui/material/Stack'
import { Button } from 'quorel-ui'
import { useState } from 'react'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ConsoleUserOwnedItemSummary, OwnedItemEventHeader } from './ConsoleUserOwnedItemSummary'
import { StatusChangeDialog } from './StatusChangeDialog'
import { SerialTable, TicketSerialUseTable } from './TicketSerialUseTable'
import type { useConsoleUserOwnedItemDetail } from './useConsoleUserOwnedItemDetail'
import { useSelection } from './useSelection'

export function ConsoleUserOwnedItemDetailTemplate({
  state,
  onUseTicketsBluk,
}: ViewProps<typeof useConsoleUserOwnedItemDetail>) {
  const { t } = useTranslator('consoleUserOwnedItemDetail')
  const { userId, rows, hasTickets } = state
  const selection = useSelection(rows)
  const [step, setStep] = useState<'viewing' | 'editing' | 'confirming'>('viewing')
  const editable = hasTickets && step !== 'viewing'

  const bottomBar = editable && (
    <Stack sx={{ height: 76, alignItems: 'center', justifyContent: 'center', bgcolor: 'grey.50' }}>
      <Button
        size="large"
        disabled={!selection.isChanged}
        onClick={() => setStep('confirming')}
        sx={{ minWidth: 212 }}
      >
        {t('changeStatus')}
      </Button>
    </Stack>
  )
  return (
    <ConsolePage
      back={generatePath(routes.ConsoleUserOwnedItems, { userId })}
      title={t('title')}
      margin
      bottomBar={bottomBar}
    >
      <PageState of={state.portfolio}>
        {({ item }) => (
          <Stack sx={{ py: 5, gap: 5 }}>
            <OwnedItemEventHeader event={item?.preSale?.event} />
            {item && (
              <ConsoleUserOwnedItemSummary
                item={item}
                dayName={state.dayName}
                isUsed={hasTickets ? rows.every(({ isUsed }) => isUsed) : undefined}
              />
            )}
            {state.isTicket ? (
              <TicketSerialUseTable
                rows={rows}
                selection={editable ? selection : undefined}
                toggleEditable={hasTickets ? () => setStep(editable ? 'viewing' : 'editing') : undefined}
              />
            ) : (
              <SerialTable rows={rows} />
            )}
          </Stack>
        )}
      </PageState>
      <StatusChangeDialog
        open={editable && step === 'confirming'}
        rows={rows}
        selectedIds={selection.ids}
        submitting={state.submitting}
        onClose={() => setStep('editing')}
        onOk={async () => {
          await onUseTicketsBluk(selection.ids)
          setStep('viewing')
        }}
      />
    </ConsolePage>
  )
}
