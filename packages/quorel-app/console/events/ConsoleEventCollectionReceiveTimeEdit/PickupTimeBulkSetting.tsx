import Box from '@mui/material/Box'
import Checkbox from '@mui/material/Checkbox'
import FormControlLabel from '@mui/material/FormControlLabel'
import Stack from '@mui/material/Stack'
import { Button } from 'quorel-ui'
import { memo, useState } from 'react'
import { ConsoleModalPage } from '#/console/shared/ConsolePage'
import { FormSection } from '#/console/shared/formSections'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { AddSlotButton, SlotColumns, SlotRow } from './SlotRow'
import { bulkRowFaults } from './slotRules'
import { newSlot, type Slot, sortSlots } from './slots'

interface Props {
  dates: readonly string[]
  onRegister: (ticked: string[], rows: Slot[]) => void
}

const leaveRow = (rows: Slot[], row: Slot) => (bulkRowFaults(row).message ? rows : sortSlots(rows))

/** The button and its page. What was entered waits for the next opening until it is registered. */
export const PickupTimeBulkSetting = memo(({ dates, onRegister }: Props) => {
  const { t } = useTranslator('consoleEventCollectionReceiveTimeEdit')
  const { showError } = useMessage()
  const [open, setOpen] = useState(false)
  const [ticked, setTicked] = useState<string[]>([])
  const [rows, setRows] = useState(() => [newSlot()])

  function register() {
    const checked = rows.map((row) => ({ ...row, typing: true }))
    const fault = checked.map((row) => bulkRowFaults(row).message).find(Boolean)
    if (fault) {
      setRows(checked)
      return showError(fault)
    }
    onRegister(ticked, rows)
    setOpen(false)
    setTicked([])
    setRows([newSlot()])
  }

  const bottomBar = (
    <Box sx={{ p: 3, textAlign: 'center' }}>
      <Button size="main" onClick={register}>
        {t('register')}
      </Button>
    </Box>
  )
  return (
    <>
      <Button variant="outlined" onClick={() => setOpen(true)} sx={{ my: 2 }}>
        {t('selectDate')}
      </Button>
      <ConsoleModalPage
        backType="modal"
        open={open}
        onClose={() => setOpen(false)}
        title={t('selectDateAndSetAll')}
        margin
        bottomBar={bottomBar}
      >
        <Stack sx={{ gap: 5, py: 5 }}>
          <FormSection title={t('eventDate')}>
            <Box sx={{ display: 'grid', gridTemplateColumns: 'repeat(auto-fill, minmax(150px, 1fr))' }}>
              {dates.map((date) => (
                <FormControlLabel
                  key={date}
                  label={date}
                  control={<Checkbox />}
                  checked={ticked.includes(date)}
                  onChange={(_, on) =>
                    setTicked(on ? [...ticked, date] : ticked.filter((one) => one !== date))
                  }
                />
              ))}
            </Box>
          </FormSection>
          <div>
            <SlotColumns capacity={t('availablePeople')}>
              <AddSlotButton count={rows.length} onClick={() => setRows([...rows, newSlot()])} />
            </SlotColumns>
            {rows.map((row) => (
              <SlotRow
                key={row.key}
                slot={row}
                faultsOf={bulkRowFaults}
                leave={leaveRow}
                onChange={setRows}
              />
            ))}
          </div>
        </Stack>
      </ConsoleModalPage>
    </>
  )
})
