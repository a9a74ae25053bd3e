import type { AlertColor } from '@mui/material/Alert'
import Box from '@mui/material/Box'
import { Snackbar } from 'quorel-ui'
import { createContext, type ReactNode, useContext, useEffect, useReducer, useRef, useState } from 'react'
import { NothingToTell } from '#/shell/data/nothingToTell'
import { errorToMessage } from './errorToMessage'
import type { TextOptions } from './lookup'
import { i18n, translator } from './translations'

interface QueuedMessage {
  id: number
  message: string
  open: boolean
  severity: AlertColor
  action?: ReactNode
  secondaryAction?: ReactNode
  secondaryMessage?: ReactNode
  autoHide?: boolean
}

type Change = { add: QueuedMessage } | { withdraw: number[] } | 'close' | 'next'

// The first message is on screen, the others wait. A close counts only while it is open.
function changeMessages(messages: QueuedMessage[], change: Change): QueuedMessage[] {
  const [current, ...waiting] = messages
  if (typeof change === 'object') {
    if ('add' in change) return [...messages, change.add]
    const kept = waiting.filter(({ id }) => !change.withdraw.includes(id))
    if (!current) return messages
    return [change.withdraw.includes(current.id) ? { ...current, open: false } : current, ...kept]
  }
  if (change === 'next') return waiting
  return current?.open ? [{ ...current, open: false }, ...waiting] : messages
}

function createMessageService(apply: (change: Change) => void) {
  let lastId = 0
  const add = (message: Omit<QueuedMessage, 'id' | 'open'>) => {
    apply({ add: { ...message, id: ++lastId, open: true } })
    return lastId
  }
  return {
    showError: (
      error: unknown,
      options?: TextOptions,
      action?: ReactNode,
      secondaryAction?: ReactNode,
      secondaryMessage?: ReactNode,
    ) =>
      error instanceof NothingToTell
        ? 0
        : add({
            message: errorToMessage(translator(i18n.language, 'firebase'), error, options),
            severity: 'error',
            action,
            secondaryAction,
            secondaryMessage,
          }),
    showMessage: (
      message: string,
      severity: AlertColor = 'success',
      action?: ReactNode,
      secondaryAction?: ReactNode,
      autoHide?: boolean,
    ) => add({ message, severity, action, secondaryAction, autoHide }),
    handleClose: () => apply('close'),
    /** Takes back the messages of these ids, whether on screen or waiting. */
    withdraw: (ids: number[]) => apply({ withdraw: ids }),
  }
}

type MessageService = ReturnType<typeof createMessageService>

const MessageContext = createContext<MessageService | undefined>(undefined)

/** For code outside screens; empty until the provider has mounted. */
export const messageRef: { current?: MessageService } = {}

export function useMessage() {
  const service = useContext(MessageContext)
  if (!service) throw new Error('useMessage needs a MessageProvider')
  return service
}

/** For errors that the next try makes out of date: `withdrawErrors` takes back all that were shown so. */
export function useOwnErrors() {
  const { showError, withdraw } = useMessage()
  const shown = useRef<number[]>([])
  return {
    showError: (error: unknown) => void shown.current.push(showError(error)),
    withdrawErrors: () => withdraw(shown.current.splice(0)),
  }
}

// A message never covers the tabs.
const aboveBottomBars = {
  display: 'contents',
  '& > .MuiSnackbar-root': { bottom: 'calc(64px + env(safe-area-inset-bottom, 0px))' },
}

export function MessageProvider({ children }: { children: ReactNode }) {
  const [[current], apply] = useReducer(changeMessages, [])
  const [service] = useState(() => createMessageService(apply))

  useEffect(() => {
    messageRef.current = service
    return () => {
      messageRef.current = undefined
    }
  }, [service])

  const closingId = current && !current.open ? current.id : undefined
  useEffect(() => {
    if (closingId === undefined) return
    const timer = setTimeout(() => apply('next'), 1000)
    return () => clearTimeout(timer)
  }, [closingId])

  return (
    <MessageContext value={service}>
      {children}
      {current && (
        <Box
          sx={aboveBottomBars}
          // It may lie over the very button that the user wants next.
          onClick={({ target }) => {
            if (current.autoHide !== false && !(target as Element).closest('a, button')) service.handleClose()
          }}
        >
          <Snackbar key={current.id} {...current} onClose={service.handleClose} />
        </Box>
      )}
    </MessageContext>
  )
}
