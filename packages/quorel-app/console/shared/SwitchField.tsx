import Stack from '@mui/material/Stack'
import { ToggleInputField } from 'quorel-ui'
import type { ReactNode } from 'react'
import { useValueField } from '#/components/forms/useFormField'

export interface SwitchFieldProps {
  name: string
  title: ReactNode
  description?: ReactNode
  disabled?: boolean
  /** For what changes with the switch. */
  onToggled?: (isOn: boolean) => void
  /** Shown while the switch is on. */
  children?: ReactNode
}

export function SwitchField({ name, title, description, disabled, onToggled, children }: SwitchFieldProps) {
  const { field, error } = useValueField(name)
  return (
    <Stack sx={{ gap: 4 }}>
      <ToggleInputField
        name={name}
        color="primary"
        checked={!!field.value}
        disabled={disabled}
        onChange={(_, isOn) => {
          field.onChange(isOn)
          onToggled?.(isOn)
        }}
        content={{ title, description }}
        error={error}
        sx={{ px: 0, pb: 0, '& .MuiSwitch-root': { opacity: disabled ? 0.5 : 1 } }}
      />
      {field.value && children}
    </Stack>
  )
}
