import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import { Button } from 'quorel-ui'
import { createContext, type ReactNode, use, useState } from 'react'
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

interface Choice {
  multiple?: boolean
  chosen: readonly string[]
  choose: (id: string) => void
}

// A row out of sight keeps what the list has drawn of it: without this, two could be chosen where one can.
const ChoiceContext = createContext<Choice>({ chosen: [], choose() {} })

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
      <ChoiceContext value={{ multiple, chosen, choose }}>
        <ConsoleList {...list} spacing={3}>
          {(item) => <Row key={item.id} id={item.id} draw={(isChosen) => children(item, isChosen)} />}
        </ConsoleList>
      </ChoiceContext>
    </ConsoleModalPage>
  )
}

function Row({ id, draw }: { id: string; draw: (isChosen: boolean) => ReactNode }) {
  const { multiple, chosen, choose } = use(ChoiceContext)
  const isChosen = chosen.includes(id)
  return (
    <ButtonBase
      component="div"
      role={multiple ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      onClick={() => choose(id)}
      sx={{ ...rowFrame, borderColor: isChosen ? 'primary.main' : 'grey.100' }}
    >
      {draw(isChosen)}
    </ButtonBase>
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
