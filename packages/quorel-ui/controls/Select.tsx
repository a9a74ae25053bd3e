import FormControl, { type FormControlProps } from '@mui/material/FormControl'
import FormHelperText from '@mui/material/FormHelperText'
import MenuItem from '@mui/material/MenuItem'
import MuiSelect from '@mui/material/Select'
import Typography from '@mui/material/Typography'
import { type ReactNode, type Ref, useId } from 'react'

export interface SelectProps<Value> {
  listItems: readonly { value: Value; label: ReactNode }[]
  value?: Value | null
  onChange?: (value: Value) => void
  placeholder?: string
  formControlProps?: FormControlProps
  disabled?: boolean
  error?: boolean
  helperText?: ReactNode
  name?: string
  onBlur?: () => void
  ref?: Ref<{ focus: () => void }>
  'aria-label'?: string
  'aria-labelledby'?: string
}

export function Select<Value extends string | number>({
  listItems,
  value,
  onChange,
  placeholder,
  formControlProps,
  disabled,
  error,
  helperText,
  name,
  onBlur,
  ref,
  'aria-label': label = placeholder || 'Without label',
  'aria-labelledby': labelledBy,
}: SelectProps<Value>) {
  const messageId = useId()
  const isChosen = value !== undefined && value !== null
  const shown = isChosen ? value : placeholder ? '' : (listItems[0]?.value ?? '')
  const shownItem = listItems.find((item) => item.value === shown)

  return (
    <FormControl variant="outlined" error={error} disabled={disabled} {...formControlProps}>
      <MuiSelect<Value | ''>
        color="secondary"
        displayEmpty
        name={name}
        value={shownItem ? shown : ''}
        onChange={(event) => onChange?.(event.target.value as Value)}
        onBlur={onBlur}
        inputRef={ref}
        renderValue={() =>
          shown ? (
            <Typography variant="body2">{shownItem?.label}</Typography>
          ) : (
            <Typography variant="body2" sx={{ color: 'text.hint' }}>
              {placeholder}
            </Typography>
          )
        }
        labelId={labelledBy}
        aria-label={labelledBy ? undefined : label}
        aria-describedby={helperText ? messageId : undefined}
        sx={{ bgcolor: 'grey.50', borderRadius: '4px', '& .MuiSelect-select': { px: 4, py: 3 } }}
      >
        {listItems.map((item) => (
          <MenuItem
            key={item.value}
            value={item.value}
            // The widget reports no change for the item that it already shows.
            onClick={isChosen || item !== shownItem ? undefined : () => onChange?.(item.value)}
          >
            {item.label}
          </MenuItem>
        ))}
      </MuiSelect>
      {helperText && <FormHelperText id={messageId}>{helperText}</FormHelperText>}
    </FormControl>
  )
}
