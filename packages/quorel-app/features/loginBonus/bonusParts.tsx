import Box from '@mui/material/Box'
import { Button, type ButtonProps } from 'quorel-ui'
import { Present } from '#/components/rewards/BonusCard'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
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
  const { run, busy } = useOneAtATime()
  return <Button size="large" fullWidth loading={busy} onClick={() => run(onPress)} {...props} />
}
