import type { AlertColor } from '@mui/material/Alert'
import Box from '@mui/material/Box'
import { Snackbar } from 'quorel-ui'
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react'
import { createPortal } from 'react-dom'
import { NothingToTell } from '#/shell/data/nothingToTell'
import { serviceFailure } from '#/shell/data/serviceFailure'
import { appHistory } from '#/shell/navigation/history'
import { isLeaving } from '#/shell/navigation/leaving'
import { useOwnVisit } from '#/shell/navigation/useOwnVisit'
import { shownSession } from '#/shell/session/shownSession'
import { errorToMessage } from './errorToMessage'
import type { TextOptions } from './lookup'
import { keepPlaced, messageFrame } from './messagePlace'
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
  /** What was pressed last before it: pressed again, that makes the message untrue. */
  control?: Element
  /** The visit of the page that it speaks of, with which it goes. */
  visit?: number
  /** Milliseconds between its close and the next message. */
  pause: number
}

type Change =
  { add: QueuedMessage } | { withdraw: (message: QueuedMessage) => boolean } | 'close' | 'next' | 'keep'

// The first message is on screen, the others wait. A close counts only while it is open.
function changeMessages(messages: QueuedMessage[], change: Change): QueuedMessage[] {
  const [current, ...waiting] = messages
  if (change === 'next') return waiting
  if (change === 'keep') return messages.map((message) => ({ ...message, visit: undefined }))
  if (change === 'close') return current?.open ? [{ ...current, open: false }, ...waiting] : messages
  if ('add' in change) return [...messages, change.add]
  if (!messages.some(change.withdraw)) return messages
  const kept = waiting.filter((message) => !change.withdraw(message))
  const goes = current!.open && change.withdraw(current!)
  return [goes ? { ...current!, open: false, pause: 250 } : current!, ...kept]
}

const controls = 'a, button, [role=button], [role^=menuitem], [role=option], [type=checkbox], [type=radio]'

/** Whether a press repeats an earlier one: menus and dialogs are drawn anew each time that they open. */
const isSameControl = (control: Element, earlier?: Element) =>
  control === earlier ||
  (!!earlier &&
    !earlier.isConnected &&
    control.tagName === earlier.tagName &&
    control.textContent === earlier.textContent &&
    control.ariaLabel === earlier.ariaLabel)

/** Whose sign-in has just ended is told so, and needn't read what else fails for it. */
const isUntold = (error: unknown) =>
  error instanceof NothingToTell ||
  (shownSession.isEnding && serviceFailure(error).code === 'UNAUTHENTICATED')

function createMessageService(apply: (change: Change) => void) {
  let lastId = 0
  let control: Element | undefined
  let newest = Number.POSITIVE_INFINITY
  /** Speaks for the page of a visit: an error goes with it, unless the page has gone already. */
  const speaker = (visitOf: () => number | undefined) => {
    const add = (message: Omit<QueuedMessage, 'id' | 'open' | 'control' | 'visit' | 'pause'>) => {
      const present = appHistory.getVisit()
      const isOfPage = message.severity === 'error' && visitOf() === present && !isLeaving()
      const visit = isOfPage ? present : undefined
      apply({ add: { ...message, id: ++lastId, open: true, control, visit, pause: 1000 } })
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
        isUntold(error)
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
    }
  }
  return {
    ...speaker(() => undefined),
    speaker,
    /** What stands on screen. */
    shown: undefined as QueuedMessage | undefined,
    /** The id of the latest message, by which a step knows whether another has spoken since. */
    latest: () => lastId,
    handleClose: () => apply('close'),
    /** For a page that leaves by itself: what it has told says why, and outlasts it. */
    keep: () => apply('keep'),
    /** Takes back the messages of these ids, whether on screen or waiting. */
    withdraw: (ids: number[]) => apply({ withdraw: ({ id }) => ids.includes(id) }),
    /** A press takes back what the last one of the same control has led to. */
    notice({ type, target }: Event) {
      const pressed = (target as Element).closest(controls)
      if (!pressed) return
      // A link leads away from what was begun before it, and may end later.
      control = pressed.matches('a') ? undefined : pressed
      // A long press may have failed before it ends as a click.
      if (type === 'pointerdown') newest = lastId
      else {
        const last = Math.min(newest, lastId)
        newest = Number.POSITIVE_INFINITY
        // Drawn before the page has heard of the press, a checkbox would lose its tick.
        setTimeout(() =>
          apply({ withdraw: (message) => message.id <= last && isSameControl(pressed, message.control) }),
        )
      }
    },
  }
}

type MessageService = ReturnType<typeof createMessageService>

const MessageContext = createContext<MessageService | undefined>(undefined)

/** For code outside screens, whose messages belong to no page; empty until the provider has mounted. */
export const messageRef: { current?: MessageService } = {}

/** What a screen tells. An error goes with its page; one that comes after the page was left belongs to none. */
export function useMessage() {
  const service = useContext(MessageContext)
  if (!service) throw new Error('useMessage needs a MessageProvider')
  const visitOf = useOwnVisit()
  const [own] = useState(() => ({ ...service, ...service.speaker(visitOf) }))
  return own
}

/**
 * The next press of the same control takes a message back by itself. This is for what another step makes untrue as
 * well: `withdraw` takes back all that was shown so.
 */
export function useOwnMessages() {
  const service = useMessage()
  const shown = useRef<number[]>([])
  return {
    showError: (error: unknown) => void shown.current.push(service.showError(error)),
    showMessage: (message: string) => void shown.current.push(service.showMessage(message)),
    withdraw: () => service.withdraw(shown.current.splice(0)),
  }
}

// How long a message stands at least when others wait for it.
const shortStay = ({ severity }: QueuedMessage) => (severity === 'error' ? 3000 : 1500)

/** An element beside all pages and dialogs, which stays audible whatever dialog is open. */
function useAudibleLayer() {
  const [layer] = useState(() => document.createElement('div'))
  useEffect(() => {
    document.body.append(layer)
    // Each dialog hides all that lies beside it.
    const watcher = new MutationObserver(
      () => layer.hasAttribute('aria-hidden') && layer.removeAttribute('aria-hidden'),
    )
    watcher.observe(layer, { attributeFilter: ['aria-hidden'] })
    return () => {
      watcher.disconnect()
      layer.remove()
    }
  }, [layer])
  return layer
}

export function MessageProvider({ children }: { children: ReactNode }) {
  const [[current, next], apply] = useReducer(changeMessages, [])
  const [service] = useState(() => createMessageService(apply))
  const layer = useAudibleLayer()

  useEffect(() => {
    messageRef.current = service
    const stop = appHistory.subscribe(() => {
      const present = appHistory.getVisit()
      apply({ withdraw: ({ visit = present }) => visit !== present })
    })
    const notice = (event: Event) => layer.contains(event.target as Node) || service.notice(event)
    const listeners = new AbortController()
    for (const type of ['pointerdown', 'click'])
      document.addEventListener(type, notice, { capture: true, signal: listeners.signal })
    return () => {
      messageRef.current = undefined
      stop()
      listeners.abort()
    }
  }, [service, layer])

  useLayoutEffect(() => {
    service.shown = current
  })

  return (
    <MessageContext value={service}>
      {children}
      {current &&
        createPortal(
          <ShownMessage key={current.id} message={current} isAwaited={!!next} apply={apply} />,
          layer,
        )}
    </MessageContext>
  )
}

interface ShownMessageProps {
  message: QueuedMessage
  isAwaited: boolean
  apply: (change: Change) => void
}

function ShownMessage({ message, isAwaited, apply }: ShownMessageProps) {
  const frame = useRef<HTMLDivElement>(null)
  const [shownAt] = useState(() => performance.now())
  const { open, pause } = message
  const close = () => apply('close')

  useEffect(() => {
    if (open && !isAwaited) return
    const wait = open ? Math.max(0, shownAt + shortStay(message) - performance.now()) : pause
    const timer = setTimeout(() => apply(open ? 'close' : 'next'), wait)
    return () => clearTimeout(timer)
  }, [open, isAwaited, pause, apply, shownAt, message])

  useLayoutEffect(() => {
    if (open) return keepPlaced(frame.current!, frame.current!.firstElementChild as HTMLElement)
  }, [open])

  return (
    <Box
      ref={frame}
      sx={messageFrame}
      // It may lie over what the user wants next.
      onClick={({ target }) => {
        if (message.autoHide !== false && !(target as Element).closest('a, button')) close()
      }}
    >
      <Snackbar {...message} onClose={close} />
    </Box>
  )
}
