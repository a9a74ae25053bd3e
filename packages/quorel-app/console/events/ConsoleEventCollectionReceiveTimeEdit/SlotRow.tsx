import Box from '@mui/material/Box'
import { styled } from '@mui/material/styles'
import { IconButton } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { useMaskedInput } from 'quorel-ui/fields/useMaskedInput.ts'
import { memo, type ReactNode, useState } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import type { SlotFaults } from './slotRules'
import { maxSlots, type Slot } from './slots'

export type ChangeSlots = (change: (slots: Slot[]) => Slot[]) => void

// Plain elements: an event has up to some hundred of these rows.
const Line = styled('div')(({ theme }) => ({
  ...theme.typography.body2,
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  marginTop: 8,
}))

const Input = styled('input')(({ theme: { palette, typography } }) => ({
  ...typography.body1,
  boxSizing: 'border-box',
  width: 88,
  height: 40,
  border: `1px solid ${palette.grey[200]}`,
  borderRadius: 4,
  background: palette.grey[50],
  color: palette.text.primary,
  textAlign: 'center',
  '&::placeholder': { color: palette.text.disabled },
  '&[data-booked=true]': { borderColor: 'transparent' },
  '&[aria-invalid=true]': { borderColor: palette.error.main },
  '&:disabled': { background: 'none' },
}))

interface SlotRowProps {
  slot: Slot
  faultsOf: (slot: Slot) => SlotFaults
  /** The rows after a field of this one was left. */
  leave: (slots: Slot[], slot: Slot) => Slot[]
  onChange: ChangeSlots
  showsBookings?: boolean
}

export const SlotRow = memo(({ slot, faultsOf, leave, onChange, showsBookings }: SlotRowProps) => {
  const { t } = useTranslator('consoleEventCollectionReceiveTimeEdit')
  const { message, isTimeWrong, isCapacityWrong } = faultsOf(slot)
  const isBooked = slot.currentUserNumber > 0
  const type = (typed: Partial<Slot>) =>
    onChange((slots) => slots.map((one) => (one.key === slot.key ? { ...one, ...typed, typing: true } : one)))
  // The element keeps its own text, so that an input method can compose in it.
  const [firstTime] = useState(slot.time)
  const { input, ...masked } = useMaskedInput({
    mask: '00:00',
    blank: '-',
    onChange: ({ target }) => type({ time: target.value }),
  })
  const field = {
    'data-booked': isBooked,
    inputMode: 'tel',
    onBlur: () => onChange((slots) => leave(slots, slot)),
  } as const
  return (
    <div>
      <Line>
        <Input
          {...field}
          {...masked}
          ref={input}
          defaultValue={firstTime}
          placeholder="--:--"
          disabled={isBooked}
          aria-label={t('deliveryStartTime')}
          aria-invalid={isTimeWrong}
        />
        <span style={{ marginLeft: 'auto' }}>
          {showsBookings && `${(slot.availableUserNumber && slot.currentUserNumber) || '-'} /`}
        </span>
        <Input
          {...field}
          value={slot.availableUserNumber}
          onChange={({ target }) => type({ availableUserNumber: target.value })}
          placeholder="200"
          aria-label={t('availablePeople')}
          aria-invalid={isCapacityWrong}
        />
        <IconButton.Trash
          aria-label={t('remove')}
          disabled={isBooked}
          onClick={() => onChange((slots) => slots.filter(({ key }) => key !== slot.key))}
        />
      </Line>
      <ErrorMessage error={{ message }} />
    </div>
  )
})

/** The names of the two columns. */
export function SlotColumns({ capacity, children }: { capacity: string; children?: ReactNode }) {
  const { t } = useTranslator('consoleEventCollectionReceiveTimeEdit')
  return (
    <Box
      sx={{ display: 'flex', alignItems: 'center', gap: 2, typography: 'caption', color: 'text.secondary' }}
    >
      {t('deliveryStartTime')}
      <Box component="span" sx={{ flex: 1, textAlign: 'right' }}>
        {capacity}
      </Box>
      {children}
    </Box>
  )
}

export function AddSlotButton({ count, onClick }: { count: number; onClick: () => void }) {
  const { t } = useTranslator('frame')
  return (
    <IconButton.ThinPlus
      size="small"
      aria-label={t('add')}
      color="primary.main"
      disabled={count >= maxSlots}
      onClick={onClick}
    />
  )
}
