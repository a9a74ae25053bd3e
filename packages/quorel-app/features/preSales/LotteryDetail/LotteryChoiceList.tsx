import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { useState } from 'react'
import { SectionBox } from '#/components/layout/boxes'
import { useTranslator } from '#/i18n/useTranslator'
import { type Mark, TicketPicker } from '../form/TicketPicker'
import { TicketSlot } from '../form/TicketSlot'
import { type Choice, type Ticket, toChoice, type Unit } from '../tickets'
import { type Limits, type Slot, takenBy } from './wishes'

interface Props extends Limits {
  slots: readonly Slot[]
  tickets: readonly Ticket[]
  isBeforeReception: boolean
  onChange: (choices: (Choice | undefined)[]) => void
  /** Takes the place of the sheet for somebody who lacks the membership. */
  onLocked?: () => void
}

export function LotteryChoiceList({ slots, maxChoice, onChange, onLocked, ...picker }: Props) {
  const { t } = useTranslator('lotteryDetail')
  const [sheet, setSheet] = useState({ open: false, index: 0 })
  const choices = slots.map((slot) => slot && toChoice(slot))
  const isRanked = maxChoice > 1

  function markOf(ticket: Ticket, unit?: Unit): Mark {
    const taken = takenBy(slots, ticket, unit)
    const text = taken === 'all' ? t('choosing') : taken && t('selectedIndex', { number: taken })
    return { disabled: !!taken, note: text && <Taken>{text}</Taken> }
  }

  return (
    <SectionBox aria-label={t('selectTicketDetails')}>
      <Stack sx={{ gap: 3 }}>
        <Typography variant="h4" component="h2">
          {t('selectTicketDetails')}
        </Typography>
        {isRanked && (
          <Typography variant="caption" color="textSecondary">
            {t('selectTicketDesc', { max: maxChoice })}
          </Typography>
        )}
        {slots.map((slot, index) => (
          <Stack key={index} sx={{ gap: 2 }}>
            {isRanked && (
              <Typography variant="h6" component="h3">
                {t('preference', { number: index + 1 })}
              </Typography>
            )}
            <TicketSlot
              chosen={slot}
              onOpen={onLocked ?? (() => setSheet({ open: true, index }))}
              onClear={() => onChange(choices.toSpliced(index, 1))}
            />
          </Stack>
        ))}
        {slots.length < maxChoice && slots.every(Boolean) && (
          <Button
            variant="text"
            color="primary"
            startIcon={<Icons.Plus sx={{ color: 'inherit' }} />}
            onClick={() => onChange([...choices, undefined])}
            sx={{ alignSelf: 'center', width: 'auto' }}
          >
            {t('addSelect', { number: slots.length + 1 })}
          </Button>
        )}
      </Stack>
      <TicketPicker
        {...picker}
        open={sheet.open}
        markOf={markOf}
        quantityTitle={isRanked ? t('selectQuantityTitle', { number: sheet.index + 1 }) : undefined}
        onClose={() => setSheet({ ...sheet, open: false })}
        onSubmit={(choice) => onChange(choices.toSpliced(sheet.index, 1, choice))}
      />
    </SectionBox>
  )
}

const Taken = ({ children }: { children: string }) => (
  <Stack direction="row" sx={{ alignItems: 'center', gap: 1, flexShrink: 0, color: 'primary.main' }}>
    <Icons.Check fontSize="small" sx={{ color: 'inherit' }} />
    <Typography variant="subtitle2" component="span" color="inherit">
      {children}
    </Typography>
  </Stack>
)
