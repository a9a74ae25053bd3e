import { Button, Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { PopupMenu } from './PopupMenu'

interface SortMenuProps<Value> {
  options: readonly { value: Value; label: string }[]
  value: Value
  onChange: (value: Value) => void
  /** In place of the arrow behind the label. */
  startIcon?: ReactNode
}

/** Names a list's present order or filter, and offers the others. */
export const SortMenu = <Value,>({ options, value, onChange, startIcon }: SortMenuProps<Value>) => (
  <PopupMenu
    entries={options.map((option) => ({
      label: option.label,
      selected: option.value === value,
      onClick: () => onChange(option.value),
    }))}
  >
    {(opener) => (
      <Button
        {...opener}
        variant="text"
        size="small"
        startIcon={startIcon}
        endIcon={!startIcon && <Icons.DownArrow sx={{ color: 'inherit' }} />}
        sx={{ flexShrink: 0, mr: -2 }}
      >
        {options.find((option) => option.value === value)?.label}
      </Button>
    )}
  </PopupMenu>
)
