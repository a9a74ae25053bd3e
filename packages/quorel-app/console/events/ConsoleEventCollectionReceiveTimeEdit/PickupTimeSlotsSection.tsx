import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import {
  type Dispatch,
  memo,
  type Ref,
  type SetStateAction,
  useCallback,
  useImperativeHandle,
  useMemo,
  useState,
} from 'react'
import type { EventCollectionBoxFragment } from '#/api/fragments/events.generated'
import { FormSection } from '#/console/shared/formSections'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { useKeptInput } from '#/shell/navigation/useKeptInput'
import { useVisitMemory } from '#/shell/navigation/useVisitState'
import { PickupTimeBulkSetting } from './PickupTimeBulkSetting'
import { AddSlotButton, type ChangeSlots, SlotColumns, SlotRow } from './SlotRow'
import { dayRowFaults, leaveSlot } from './slotRules'
import {
  addToDays,
  type EnteredDays,
  isSameDays,
  newSlot,
  type PickupDay,
  recallDays,
  refillDays,
  type Slot,
  seedDays,
} from './slots'

export interface SlotEditor {
  days: PickupDay[]
  setDays: Dispatch<SetStateAction<PickupDay[]>>
}

interface SlotsSectionProps {
  dates: readonly string[]
  pickupTime: EventCollectionBoxFragment['pickupTime']
  ref: Ref<SlotEditor>
}

/** Holds the slots itself, so that a key redraws one row and not the form. */
export function PickupTimeSlotsSection({ dates, pickupTime, ref }: SlotsSectionProps) {
  const { t } = useTranslator('consoleEventCollectionReceiveTimeEdit')
  const stored = useMemo(() => seedDays(dates, pickupTime), [dates, pickupTime])
  const [before, setBefore] = useState(stored)
  const memory = useVisitMemory<EnteredDays | undefined>('slots')
  const [days, setDays] = useState(() => recallDays(memory.recall(), stored))
  useKeptInput(memory, isSameDays(days, stored) ? undefined : { days, before: stored })
  if (stored !== before) {
    setBefore(stored)
    setDays(refillDays(days, before, stored))
  }
  const onRegister = useCallback(
    (ticked: string[], rows: Slot[]) => setDays((days) => addToDays(days, ticked, rows)),
    [],
  )
  useImperativeHandle(ref, () => ({ days, setDays }))
  return (
    <FormSection title={t('pickupvalidMinutes')} description={t('pickupvalidMinutesNote')}>
      <Typography variant="caption" color="error">
        {t('pickupvalidMinutesCaution')}
      </Typography>
      <PickupTimeBulkSetting dates={dates} onRegister={onRegister} />
      <SlotColumns capacity={t('currentUserNumber') + t('availablePeople')} />
      {days.map((day) => (
        <PickupTimeDayGroup key={day.pickupDate} day={day} setDays={setDays} />
      ))}
    </FormSection>
  )
}

// Days out of sight are skipped, or each key would paint all their fields. That clips: the rim is for focus rings.
const dayGroup = {
  contentVisibility: 'auto',
  overflowClipMargin: '8px',
  pt: 2,
  borderTop: 1,
  borderColor: 'grey.100',
}

const PickupTimeDayGroup = memo(
  ({ day: { pickupDate, slots }, setDays }: { day: PickupDay } & Pick<SlotEditor, 'setDays'>) => {
    const onChange = useCallback<ChangeSlots>(
      (change) =>
        setDays((days) =>
          days.map((day) => (day.pickupDate === pickupDate ? { pickupDate, slots: change(day.slots) } : day)),
        ),
      [pickupDate, setDays],
    )
    const title = DateFormatter.formatDate(pickupDate, 'YYYY/MM/DD (ddd)')
    return (
      <Box
        role="group"
        aria-label={title}
        sx={dayGroup}
        style={{ containIntrinsicBlockSize: `auto ${40 + 48 * slots.length}px` }}
      >
        <Stack
          direction="row"
          sx={{ alignItems: 'center', justifyContent: 'space-between', typography: 'h6' }}
        >
          {title}
          <AddSlotButton count={slots.length} onClick={() => onChange((slots) => [...slots, newSlot()])} />
        </Stack>
        {slots.map((slot) => (
          <SlotRow
            key={slot.key}
            slot={slot}
            faultsOf={dayRowFaults}
            leave={leaveSlot}
            onChange={onChange}
            showsBookings
          />
        ))}
      </Box>
    )
  },
)
