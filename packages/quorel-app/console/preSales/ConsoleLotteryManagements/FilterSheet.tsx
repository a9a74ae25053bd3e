import Checkbox from '@mui/material/Checkbox'
import FormControlLabel from '@mui/material/FormControlLabel'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Modal } from 'quorel-ui'
import { useState } from 'react'
import { useTranslator } from '#/i18n/useTranslator'

export interface FilterSheetProps<Value> {
  title: string
  entries: readonly { value: Value; label: string }[]
  chosen: readonly Value[]
  multiple?: boolean
  onSave: (values: Value[]) => void
  onClose: () => void
}

/** Ticks a copy of the filter: closing it saves nothing. */
export function FilterSheet<Value extends string | number>({
  title,
  entries,
  chosen,
  multiple,
  onSave,
  onClose,
}: FilterSheetProps<Value>) {
  const { t } = useTranslator('consoleLotteryManagements')
  const [ticked, setTicked] = useState([...chosen])
  const tick = (value: Value, isOn: boolean) =>
    setTicked(isOn ? [...(multiple ? ticked : []), value] : ticked.filter((other) => other !== value))
  const save = (values: Value[]) => {
    onSave(values)
    onClose()
  }
  return (
    <Modal open onClose={onClose} aria-label={title}>
      <Stack sx={{ gap: 3, width: 'min(400px, 100vw - 80px)', maxHeight: 'calc(90dvh - 64px)' }}>
        <Typography variant="h5" component="h2">
          {title}
        </Typography>
        <Stack sx={{ overflowY: 'auto' }}>
          {entries.map(({ value, label }) => (
            <FormControlLabel
              key={value}
              label={label}
              labelPlacement="start"
              control={
                <Checkbox checked={ticked.includes(value)} onChange={(_, isOn) => tick(value, isOn)} />
              }
              slotProps={{ typography: { variant: 'body2' } }}
              sx={{ justifyContent: 'space-between', m: 0, borderBottom: 1, borderColor: 'grey.100' }}
            />
          ))}
        </Stack>
        <Stack direction="row" sx={{ justifyContent: 'end', gap: 2 }}>
          <Button variant="text" onClick={() => save([])}>
            {t('clearAll')}
          </Button>
          <Button onClick={() => save(ticked)}>{t('done')}</Button>
        </Stack>
      </Stack>
    </Modal>
  )
}
