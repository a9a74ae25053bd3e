import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Collapse from '@mui/material/Collapse'
import IconButton from '@mui/material/IconButton'
import Stack from '@mui/material/Stack'
import Tooltip from '@mui/material/Tooltip'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { type ReactNode, useCallback, useId, useState } from 'react'
import { UnfoldContext, useRequiredMark, useValueField } from '#/components/forms/useFormField'

interface SectionProps {
  title: ReactNode
  /** The field under it that has no title of its own: the heading carries its mark. */
  field?: string
  description?: ReactNode
  hint?: string
  children: ReactNode
}

/** A heading, its explanation and the fields under them. */
export function FormSection({ title, field, description, hint, children }: SectionProps) {
  const id = useId()
  return (
    <Stack role="group" aria-labelledby={id} sx={{ gap: 3 }}>
      <Stack direction="row" sx={{ alignItems: 'center' }}>
        <Typography id={id} variant="h5" component="h3">
          {title}
        </Typography>
        {field && <FieldMark name={field} />}
        {hint && <Hint text={hint} />}
      </Stack>
      {description && (
        <Typography variant="caption" color="textSecondary">
          {description}
        </Typography>
      )}
      {children}
    </Stack>
  )
}

/** The mark of a field whose title isn't its own. */
export function FieldMark({ name }: { name: string }) {
  const { display, label } = useRequiredMark(name, 'start')
  return (
    display && (
      <Typography variant="caption" color="error" sx={{ flexShrink: 0, ml: 1 }}>
        {label}
      </Typography>
    )
  )
}

/** A part that starts closed, and opens where something in it is wrong. What it holds stays alive, so that closing it loses no running upload. */
export function FoldedSection({
  title,
  note,
  children,
}: {
  title: string
  note: string
  children: ReactNode
}) {
  const [open, setOpen] = useState(false)
  const unfold = useCallback(() => setOpen(true), [])
  const id = useId()
  const Arrow = open ? Icons.UpArrow : Icons.DownArrow
  return (
    <Box role="group" aria-labelledby={id}>
      <ButtonBase aria-expanded={open} onClick={() => setOpen(!open)} sx={{ width: 1, py: 2 }}>
        <Typography id={id} variant="h5" component="span" sx={{ flex: 1, textAlign: 'left' }}>
          {title}
          <Box component="span" sx={{ color: 'text.secondary', fontWeight: 'normal' }}>
            {note}
          </Box>
        </Typography>
        <Arrow />
      </ButtonBase>
      <Collapse in={open}>
        <UnfoldContext value={unfold}>{children}</UnfoldContext>
      </Collapse>
    </Box>
  )
}

/** An explanation behind an icon. */
export const Hint = ({ text }: { text: string }) => (
  <Tooltip
    title={text}
    enterTouchDelay={0}
    leaveTouchDelay={5000}
    slotProps={{ tooltip: { sx: { whiteSpace: 'pre-line', typography: 'caption' } } }}
  >
    <IconButton size="small" sx={{ my: -2, ml: 1, color: 'text.secondary' }}>
      <Icons.Info />
    </IconButton>
  </Tooltip>
)

interface ChoiceProps<Value> {
  choices: readonly { value: Value; label: string }[]
  /** Only the present choice can be pressed. */
  fixed?: boolean
  /** For what changes with the choice. */
  onChosen?: (value: Value) => void
}

/** Buttons side by side, of which the chosen one is filled. */
export function ChoiceButtons<Value>({
  chosen,
  choices,
  fixed,
  onChosen,
}: ChoiceProps<Value> & { chosen: Value }) {
  return (
    <Stack direction="row" sx={{ gap: 3 }}>
      {choices.map(({ value, label }) => (
        <Button
          key={label}
          variant={value === chosen ? 'contained' : 'outlined'}
          aria-pressed={value === chosen}
          disabled={fixed && value !== chosen}
          onClick={() => value !== chosen && onChosen?.(value)}
          sx={{ flex: 1, maxWidth: 200, color: value === chosen ? undefined : 'text.secondary' }}
        >
          {label}
        </Button>
      ))}
    </Stack>
  )
}

/** The same for a value of the form. */
export function ChoiceField<Value>({ name, onChosen, ...props }: ChoiceProps<Value> & { name: string }) {
  const { field, error } = useValueField(name)
  const choose = (value: Value) => {
    field.onChange(value)
    onChosen?.(value)
  }
  return (
    <div>
      <ChoiceButtons {...props} chosen={field.value} onChosen={choose} />
      <ErrorMessage error={error} />
    </div>
  )
}
