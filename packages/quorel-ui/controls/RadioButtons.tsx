import FormControl from '@mui/material/FormControl'
import FormControlLabel from '@mui/material/FormControlLabel'
import FormHelperText from '@mui/material/FormHelperText'
import Radio from '@mui/material/Radio'
import RadioGroup, { type RadioGroupProps } from '@mui/material/RadioGroup'
import Typography from '@mui/material/Typography'
import { type ReactNode, useId } from 'react'

export interface RadioButtonsProps<Value> extends Omit<RadioGroupProps, 'onChange' | 'value'> {
  listItems: readonly { value: Value; label: ReactNode; disabled?: boolean }[]
  value?: Value | null
  onChange?: (value: Value) => void
  error?: { message?: string }
}

export function RadioButtons<Value extends string | number | boolean>({
  listItems,
  value,
  onChange,
  error,
  ...props
}: RadioButtonsProps<Value>) {
  const messageId = useId()

  return (
    <FormControl sx={{ minHeight: 0 }}>
      <RadioGroup
        aria-describedby={error?.message && messageId}
        {...props}
        value={value ?? ''}
        onChange={({ target }) => {
          const chosen = listItems.find((item) => String(item.value) === target.value)
          if (chosen) onChange?.(chosen.value)
        }}
      >
        {listItems.map((item) => (
          <FormControlLabel
            key={String(item.value)}
            value={item.value}
            disabled={item.disabled}
            control={<Radio color="secondary" />}
            label={<Typography color={item.disabled ? 'textDisabled' : 'inherit'}>{item.label}</Typography>}
          />
        ))}
      </RadioGroup>
      {error?.message && (
        <FormHelperText id={messageId} error>
          {error.message}
        </FormHelperText>
      )}
    </FormControl>
  )
}
