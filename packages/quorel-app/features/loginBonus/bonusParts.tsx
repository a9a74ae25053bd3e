import Box from '@mui/material/Box'
import { Button, type ButtonProps } from 'quorel-ui'
import { useRef, useState } from 'react'
import { Present } from '#/components/rewards/BonusCard'
import type { Bonus } from './bonusDay'
import { bonusDisplay } from './bonusDisplay'

export function BonusPresent({ bonus, times }: { bonus: Bonus; times: 'x' | '×' }) {
  const display = bonusDisplay(bonus)
  if (!display) return null
  return (
    <Present
      picture={<Box sx={{ width: 90, height: 80 }}>{display.icon}</Box>}
      amount={times + display.count}
    />
  )
}

/** Busy while its action runs. */
export function BonusButton({ onPress, ...props }: ButtonProps & { onPress: () => unknown }) {
  const running = useRef(false)
  const [busy, setBusy] = useState(false)

  async function press() {
    // The second of two quick taps comes before the button is drawn busy.
    if (running.current) return
    running.current = true
    setBusy(true)
    await onPress()
    running.current = false
    setBusy(false)
  }

  return <Button size="large" fullWidth loading={busy} onClick={press} {...props} />
}
