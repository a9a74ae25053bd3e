import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import { Button } from 'quorel-ui'
import { type ReactNode, useState } from 'react'
import { useMessage } from '#/i18n/messages'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import { ConsoleList, type ConsoleListProps } from './ConsoleList'
import { ConsoleModalPage } from './ConsolePage'

interface PickerModalProps<Item>
  extends Pick<ConsoleListProps<Item>, 'list' | 'filter' | 'skeleton' | 'skeletonCount' | 'emptyMessage'> {
  onClose: () => void
  title: string
  multiple?: boolean
  /** A tap on the one chosen row takes the choice back. */
  clearable?: boolean
  /** The ids that are chosen on opening. */
  initial?: readonly string[]
  /** The text of the footer's button, by the number of chosen rows. Without it a tap picks at once. */
  submitText?: (count: number) => ReactNode
  /** A success closes the list. After a failure, which is shown, or `false` it stays open with its choice. */
  onPick: (ids: string[]) => unknown
  /** Every try starts from `initial` again. */
  resetsChoice?: boolean
  /** What stands in a row's frame. */
  children: (item: Item, isChosen: boolean) => ReactNode
}

/** A paged list on the whole screen, to choose one row or several. Closing forgets the choice. */
export function PickerModal<Item extends { id: string }>({
  onClose,
  title,
  multiple,
  clearable,
  initial = [],
  submitText,
  onPick,
  resetsChoice,
  children,
  ...list
}: PickerModalProps<Item>) {
  const { showError } = useMessage()
  const [chosen, setChosen] = useState([...initial])
  const { run, busy, isRunning } = useOneAtATime()

  const pick = (ids: string[]) =>
    run(async () => {
      try {
        if ((await onPick(ids)) !== false) onClose()
      } catch (error) {
        showError(error)
      }
      if (resetsChoice) setChosen([...initial])
    })

  function choose(id: string) {
    if (isRunning()) return
    if (!multiple) setChosen(clearable && chosen.includes(id) ? [] : [id])
    else setChosen((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]))
    if (!submitText) void pick([id])
  }

  const footer = submitText && chosen.length > 0 && (
    <Box sx={{ p: 3, textAlign: 'center' }}>
      <Button size="main" loading={busy} onClick={() => pick(chosen)}>
        {submitText(chosen.length)}
      </Button>
    </Box>
  )
  return (
    <ConsoleModalPage open onClose={onClose} busy={busy} title={title} margin bottomBar={footer}>
      <ConsoleList {...list} spacing={3}>
        {(item) => {
          const isChosen = chosen.includes(item.id)
          return (
            <ButtonBase
              key={item.id}
              component="div"
              role={multiple ? 'checkbox' : 'radio'}
              aria-checked={isChosen}
              onClick={() => choose(item.id)}
              sx={{ ...rowFrame, borderColor: isChosen ? 'primary.main' : 'grey.100' }}
            >
              {children(item, isChosen)}
            </ButtonBase>
          )
        }}
      </ConsoleList>
    </ConsoleModalPage>
  )
}

const rowFrame = {
  display: 'flex',
  alignItems: 'stretch',
  justifyContent: 'start',
  gap: 3,
  p: 3,
  border: 2,
  borderRadius: 2,
}
