import Chip from '@mui/material/Chip'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { useState } from 'react'

interface ChoiceChipProps<Value> {
  listItems: readonly { value: Value; label: string }[]
  onClick: (value: Value) => void
  disabled?: boolean
  repeat?: boolean
}

export function ChoiceChip<Value extends string | number>({
  listItems,
  onClick,
  disabled,
}: ChoiceChipProps<Value>) {
  const [chosen, setChosen] = useState(0)

  return (
    <Stack direction="row" sx={{ flexWrap: 'wrap', gap: 3 }}>
      {listItems.map(({ value, label }, index) => (
        <Chip
          key={value}
          color={index === chosen ? 'secondary' : 'default'}
          label={
            <Typography
              variant="subtitle1"
              component="span"
              noWrap
              color={index === chosen ? 'inherit' : 'textSecondary'}
            >
              {label}
            </Typography>
          }
          disabled={disabled}
          aria-pressed={index === chosen}
          onClick={() => {
            onClick(value)
            setChosen(index)
          }}
        />
      ))}
    </Stack>
  )
}
