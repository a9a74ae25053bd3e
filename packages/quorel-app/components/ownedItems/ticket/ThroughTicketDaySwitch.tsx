import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { keyframes } from '@mui/material/styles'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { type ReactNode, useState } from 'react'
import { useTranslator } from '#/i18n/useTranslator'

interface Props {
  /** Without days, the children stand alone. */
  dayNames: readonly string[]
  index: number
  onChange: (index: number) => void
  disabled?: boolean
  /** What the current day shows. */
  children: ReactNode
}

const slideFrom = (side: number) => keyframes({ from: { translate: `calc(${side} * (100% + 20px))` } })

export function ThroughTicketDaySwitch({ dayNames, index, onChange, disabled, children }: Props) {
  const { t } = useTranslator('ownedItemDetail')
  const [lastStep, setLastStep] = useState(0)
  if (!dayNames.length) return children

  const stepButton = (step: number) => ({
    disabled,
    size: 'small' as const,
    sx: { visibility: index + step in dayNames ? 'visible' : 'hidden' },
    onClick() {
      setLastStep(step)
      onChange(index + step)
    },
  })

  return (
    <Stack spacing={2} sx={{ overflowX: 'clip' }}>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
        <IconButton.Prev aria-label={t('previousDay')} {...stepButton(-1)} />
        <Typography variant="h5" component="p" align="center" aria-live="polite">
          {dayNames[index]}
        </Typography>
        <IconButton.Next aria-label={t('nextDay')} {...stepButton(1)} />
      </Stack>
      <Box key={index} sx={lastStep ? { animation: `${slideFrom(lastStep)} 250ms ease-out` } : undefined}>
        {children}
      </Box>
    </Stack>
  )
}

export function AwaitingSeatNote() {
  const { t } = useTranslator('ownedItemDetail')
  return (
    <Typography variant="body2" align="center" color="textSecondary" sx={{ py: 4 }}>
      {t('waitAssignYourSeat')}
    </Typography>
  )
}
