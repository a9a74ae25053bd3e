import ListItem from '@mui/material/ListItem'
import Typography from '@mui/material/Typography'
import { Switch } from 'quorel-ui'
import { type ReactNode, useId } from 'react'

interface SwitchRowProps {
  label: string
  /** Undefined while it isn't known: the switch can't be changed then. */
  checked: boolean | undefined
  onChange: (checked: boolean) => void
  help?: ReactNode
}

export function SwitchRow({ label, checked, onChange, help }: SwitchRowProps) {
  const id = useId()
  const isUnknown = checked === undefined
  return (
    <ListItem divider sx={{ gap: 1, minHeight: 52, px: 5, py: 1, bgcolor: 'grey.50' }}>
      <Typography component="label" htmlFor={id}>
        {label}
      </Typography>
      {help}
      <Switch
        id={id}
        checked={!!checked}
        disabled={isUnknown}
        onChange={() => onChange(!checked)}
        sx={{ ml: 'auto', flexShrink: 0, opacity: isUnknown ? 0.4 : 1 }}
      />
    </ListItem>
  )
}
